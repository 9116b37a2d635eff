import {StyleSheet} from 'react-native'

import {DravonelBlack, GraphiteGrey, Grey} from '@/core/theme/colors'
import {readableOnWhite, textOn} from '@/core/theme/contrast'
import {MessageBorderRadius, MessageTopBottomPadding} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {BodyText} from '@/core/theme/text'
import type {BubbleProps} from './bubble-props'

type Side = Pick<BubbleProps, 'isFirstPerson' | 'isFirstPersonAndColleague'>

/** The colours of a bubble's ground and of what is written on it. */
export const useBubbleColours = ({isFirstPerson, isFirstPersonAndColleague}: Side) => {
  const {PrimaryColor, LighterColor} = useTheme()
  if (!isFirstPerson) {
    return {backgroundColor: Grey, color: GraphiteGrey, linkColor: readableOnWhite(PrimaryColor)}
  }
  const backgroundColor = isFirstPersonAndColleague ? LighterColor : PrimaryColor
  const color = isFirstPersonAndColleague ? DravonelBlack : textOn(PrimaryColor)
  return {backgroundColor, color, linkColor: color}
}

/** Almost square where a bubble points to its author, and where something is joined to it. */
const pointed = 3
const joint = 4

export const BubbleStyle = StyleSheet.create({
  bubble: {
    minHeight: 40,
    paddingVertical: MessageTopBottomPadding,
    paddingHorizontal: 16,
    borderRadius: MessageBorderRadius,
  },
  own: {borderTopRightRadius: pointed},
  other: {borderTopLeftRadius: pointed},
  /** A read receipt hangs below. */
  joined: {borderBottomLeftRadius: joint, borderBottomRightRadius: joint},
  joinedBelow: {
    marginTop: 2,
    padding: 12,
    borderRadius: MessageBorderRadius,
    borderTopLeftRadius: joint,
    borderTopRightRadius: joint,
  },
  text: BodyText,
  icon: {flexShrink: 0},
  /** Pictures and videos. */
  media: {width: 200, maxWidth: '100%', height: 300},
})

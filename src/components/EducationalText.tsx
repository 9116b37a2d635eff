/*
 * Shows a short centred text with an optional arrow above or below it. The theme picks the light
 * or dark set of arrows together with the colour of the text, and the direction decides which
 * arrow is drawn and on which side.
 */
import {StyleSheet, View} from 'react-native'

import arrowDown from '@/_assets/images/hint-arrow-down.svg'
import arrowDownLight from '@/_assets/images/hint-arrow-down-light.svg'
import arrowUp from '@/_assets/images/hint-arrow-up.svg'
import arrowUpLight from '@/_assets/images/hint-arrow-up-light.svg'
import {DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'
import {Picture} from './pictures/Picture'
import {SensitiveText} from './SensitiveText'

export enum EducationalTextTheme {
  LightBackground,
  DarkBackground,
}

/**
 * The first member is 0 and thus falsy, so a direction has to be compared with the members and not
 * just tested for being there. Without one, no arrow is drawn.
 */
export enum EducationalTextDirection {
  UpArrow,
  DownArrow,
}

interface Props {
  text: string
  theme?: EducationalTextTheme
  /** Towards the control that the text explains. */
  direction?: EducationalTextDirection
}

/** A hint where a list or page is still empty. */
export function EducationalText({text, theme, direction}: Props) {
  // A missing theme counts as a light background.
  const isDark = theme === EducationalTextTheme.DarkBackground
  // Dark backgrounds take the light pictures, so that the arrow stands out as the text does.
  const up = isDark ? arrowUpLight : arrowUp
  const down = isDark ? arrowDownLight : arrowDown

  return (
    <View style={styles.hint}>
      {direction === EducationalTextDirection.UpArrow && (
        <Picture source={up} style={styles.arrow} />
      )}
      <SensitiveText style={[styles.text, isDark && styles.light]}>{text}</SensitiveText>
      {direction === EducationalTextDirection.DownArrow && (
        <Picture source={down} style={styles.arrow} />
      )}
    </View>
  )
}

/**
 * The light style has to follow the text style where they are combined, as the later colour wins.
 * The maximum width keeps lines readable on wide screens, where the hint stays centred.
 */
const styles = StyleSheet.create({
  hint: {alignItems: 'center', marginHorizontal: 16},
  arrow: {width: 40, height: 56, marginVertical: 10},
  text: {maxWidth: 480, ...StrongText, textAlign: 'center', color: DravonelBlack},
  light: {color: DravonelWhite},
})

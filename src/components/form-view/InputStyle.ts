import {StyleSheet} from 'react-native'

import {Cerulean, DravonelBlack, GraphiteGrey, LightGrey2, RedStrong} from '@/core/theme/colors'
import {NoOutlineInWeb, SideMargin} from '@/core/theme/sizes'
import {FieldText} from '@/core/theme/text'

const labelText = {maxWidth: '100%', fontSize: 15, lineHeight: 20} as const

/** A line twice as thick that moves nothing. On some phones a shadow as wide as the field shows at its side, too. */
const strongLine = (color: string) => ({
  borderBottomColor: color,
  boxShadow: `0 2px 0 -1px ${color}`,
})

export const InputStyle = StyleSheet.create({
  /** Each part of a form brings the space above it. */
  container: {marginTop: 20, marginHorizontal: SideMargin},
  label: {...labelText, fontFamily: 'opensans-semibold', color: DravonelBlack},
  optional: {
    ...labelText,
    fontFamily: 'opensans-regular',
    textTransform: 'lowercase',
    color: GraphiteGrey,
  },
  /** The line that every field stands on. */
  line: {minHeight: 44, borderBottomWidth: 1, borderBottomColor: LightGrey2},
  focused: strongLine(Cerulean),
  wrong: strongLine(RedStrong),
  disabled: {opacity: 0.6},
  text: {...FieldText, color: DravonelBlack, ...NoOutlineInWeb},
  /** As high as its text: the page scrolls a long one. */
  multiline: {
    fieldSizing: 'content',
    minHeight: 92,
    paddingVertical: 10,
    lineHeight: 24,
    textAlignVertical: 'top',
  },
})

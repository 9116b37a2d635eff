import {StyleSheet, type TextStyle, type ViewStyle} from 'react-native'

import {Black, LightGrey} from '@/core/theme/colors'

export const MarkdownStyle = StyleSheet.create({
  body: {gap: 12},
  text: {fontFamily: 'opensans-regular', fontSize: 17, lineHeight: 24},
  code: {fontFamily: 'monospace', fontSize: 15, color: Black, backgroundColor: LightGrey},
  codeBlock: {padding: 8, borderRadius: 6},
  item: {flexDirection: 'row', gap: 8},
  itemContent: {flexShrink: 1, flexGrow: 1, gap: 4},
  rule: {height: 1, opacity: 0.5},
})

export const headingStyles: Record<string, TextStyle> = StyleSheet.create({
  h1: {fontFamily: 'quincy-bold', fontSize: 34, lineHeight: 38},
  h2: {fontFamily: 'opensans-semibold', fontSize: 25, lineHeight: 29},
  h3: {fontFamily: 'opensans-semibold', fontSize: 21, lineHeight: 25},
  h4: {fontFamily: 'opensans-semibold', fontSize: 16, lineHeight: 20},
  h5: {fontFamily: 'opensans-semibold', fontSize: 13, lineHeight: 17},
  h6: {fontFamily: 'opensans-semibold', fontSize: 11, lineHeight: 14},
})

/** By the parser's names. */
export const blockStyles: Record<string, ViewStyle> = StyleSheet.create({
  bullet_list: {gap: 4},
  ordered_list: {gap: 4},
  blockquote: {gap: 12, paddingLeft: 12, borderLeftWidth: 3},
  table: {borderWidth: 1},
  tr: {flexDirection: 'row'},
  th: {flex: 1, padding: 6, borderWidth: StyleSheet.hairlineWidth},
  td: {flex: 1, padding: 6, borderWidth: StyleSheet.hairlineWidth},
})

import {StyleSheet, type TextStyle} from 'react-native'

import {DravonelBlack, LightGrey} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'

/** By the names that HTML has for the elements. */
export const markdownStyle = StyleSheet.create({
  body: {gap: 12},
  /** Each piece of text that isn't code. Headings and the forms within a text add to it. */
  text: BodyText,
  p: {},
  h1: {fontFamily: 'quincy-bold', fontSize: 34, lineHeight: 38},
  h2: {fontFamily: 'opensans-semibold', fontSize: 25, lineHeight: 29},
  h3: {fontFamily: 'opensans-semibold', fontSize: 21, lineHeight: 25},
  h4: {fontFamily: 'opensans-semibold', fontSize: 16, lineHeight: 20},
  h5: {fontFamily: 'opensans-semibold', fontSize: 13, lineHeight: 17},
  h6: {fontFamily: 'opensans-semibold', fontSize: 11, lineHeight: 14},
  strong: {fontFamily: 'opensans-semibold'},
  em: {fontFamily: 'opensans-italic'},
  s: {textDecorationLine: 'line-through'},
  a: {textDecorationLine: 'underline'},
  code: {fontFamily: 'monospace', fontSize: 15, color: DravonelBlack, backgroundColor: LightGrey},
  /** A block of code. */
  pre: {padding: 8, borderRadius: 6},
  ul: {gap: 4},
  ol: {gap: 4},
  li: {flexDirection: 'row', gap: 8},
  /** The dot or number of a list's item. */
  marker: {},
  blockquote: {gap: 12, paddingLeft: 12, borderLeftWidth: 3},
  hr: {height: 1, opacity: 0.5},
  table: {borderWidth: 1},
  tr: {flexDirection: 'row'},
  th: {flex: 1, padding: 6, borderWidth: StyleSheet.hairlineWidth},
  td: {flex: 1, padding: 6, borderWidth: StyleSheet.hairlineWidth},
})

export type MarkdownElement = keyof typeof markdownStyle
export type MarkdownStyle = Partial<Record<MarkdownElement, TextStyle>>

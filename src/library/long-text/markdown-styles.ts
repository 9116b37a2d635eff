/*
 * Builds the styles for rendered Markdown from an optional look. The look changes the body text
 * alone; headings, links and quotes stay fixed.
 */
import type {MarkdownStyle} from '@/components/markdown/MarkdownStyle'
import {Cerulean, DravonelBlack, LightGrey} from '@/core/theme/colors'

/**
 * Each field falls back by itself: a textFontSize of 28 alone keeps the line height of 31, so
 * larger text needs its own lineHeight, too.
 */
interface Look {
  fontFamily?: string
  textColor?: string
  textFontSize?: number
  lineHeight?: number
}

/** The look of texts that are read at length: posts, tips and filled-in templates. */
export const markdownStyles = ({
  fontFamily = 'opensans-regular',
  textColor = 'black',
  textFontSize = 19,
  lineHeight = 31,
}: Look = {}): MarkdownStyle => ({
  text: {fontFamily, fontSize: textFontSize, lineHeight, color: textColor},
  h1: {
    marginTop: 10,
    fontFamily: 'quincy-medium',
    fontSize: 32,
    lineHeight: 36,
    color: DravonelBlack,
  },
  h2: {
    marginTop: 10,
    fontFamily: 'opensans-semibold',
    fontSize: 27,
    lineHeight: 33,
    color: DravonelBlack,
  },
  h3: {
    marginTop: 10,
    fontFamily: 'opensans-semibold',
    fontSize: 21,
    lineHeight: 30,
    color: DravonelBlack,
  },
  a: {color: Cerulean},
  blockquote: {padding: 12, backgroundColor: LightGrey},
})

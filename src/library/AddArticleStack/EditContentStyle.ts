/*
 * Styles for the editor of a post, built from the theme. The layout, the fields for title and body
 * and a covering veil use fixed colours, and just the spinner takes its colour from the theme that
 * is passed in.
 */
import {
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  LightGrey,
  LightGrey2,
} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {BodyText, DialogTitle, LabelText, SmallText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

/**
 * The column's padding counts within its width, so two side margins on top of 680 leave the
 * content itself at most 680 wide. In the text styles the colour follows the spread preset, so
 * that it wins over a colour in there.
 */
export const useStyles = themedStyles(theme => ({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  ground: {backgroundColor: LightGrey},
  page: PageColumn,
  column: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 680 + 2 * SideMargin,
    gap: 16,
    paddingHorizontal: SideMargin,
    paddingTop: 16,
    paddingBottom: 48,
  },
  line: {borderBottomWidth: 1, borderBottomColor: LightGrey2},
  titleRow: {flexDirection: 'row', alignItems: 'baseline', gap: 12},
  title: {
    flex: 1,
    minHeight: 44,
    paddingVertical: 8,
    fieldSizing: 'content',
    ...DialogTitle,
    color: DravonelBlack,
  },
  counter: {...SmallText, color: GraphiteGrey},
  body: {
    minHeight: 160,
    fieldSizing: 'content',
    ...BodyText,
    textAlignVertical: 'top',
    color: DravonelBlack,
  },
  label: {...LabelText, color: DravonelBlack},
  below: {flex: 1},
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 10000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.78)',
  },
  progress: {width: 200, marginTop: 24},
  spinner: {color: readableOnWhite(theme.PrimaryColor)},
}))

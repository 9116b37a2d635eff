/*
 * Lays out the request screen as a full-height column in which the answers take the free space
 * between the greeting and the button bar.
 */
import {DravonelBlack, LightGrey, LightGrey2} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

/**
 * Only the greeting's background depends on the theme. Its alignment and colour come after the
 * BodyText spread, so they win over anything set there.
 */
export const useStyles = themedStyles(theme => ({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
  /** Clear of the banner. */
  middle: {flex: 1, justifyContent: 'center'},
  greeting: {
    paddingVertical: 14,
    paddingHorizontal: SideMargin,
    backgroundColor: theme.LighterColor3,
    ...BodyText,
    textAlign: 'center',
    color: DravonelBlack,
  },
  answers: {flex: 1},
  answersContent: {gap: 20, paddingVertical: 16, paddingHorizontal: 13},
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
  },
  button: {flex: 1, maxWidth: 220},
}))

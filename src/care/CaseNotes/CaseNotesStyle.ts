import {
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  Grey,
  LightGrey,
  LightGrey2,
} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {NoteText, SmallText, StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

export const useStyles = themedStyles(() => ({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  list: {flex: 1, backgroundColor: LightGrey},
  column: PageColumn,
  head: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderBottomWidth: 1,
    borderColor: LightGrey2,
  },
  button: {width: '100%', maxWidth: 350},
  privacy: {flexDirection: 'row', alignItems: 'center', gap: 8},
  grey: {flexShrink: 1, ...NoteText, color: GraphiteGrey},
  empty: {marginTop: 160, textAlign: 'center', ...StrongText, color: DravonelBlack},
  row: {
    gap: 4,
    paddingVertical: 14,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderColor: LightGrey2,
  },
  hovered: {backgroundColor: Grey},
  pressed: {opacity: 0.7},
  facts: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 10},
  author: {...StrongText, color: DravonelBlack},
  time: {...SmallText, color: GraphiteGrey},
  content: {...NoteText, color: DravonelBlack},
}))

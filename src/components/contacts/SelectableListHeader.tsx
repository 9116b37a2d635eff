/*
 * Shows how many people a picker lists, beside one button that selects or drops them all. The
 * counts come from the parent, and the button's meaning is worked out anew from them at each
 * drawing: the same comparison picks its words and its callback, so they can't disagree. A press
 * first asks the surrounding JustMoved whether the list has only just changed.
 */
import {use} from 'react'
import {View} from 'react-native'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {JustMoved} from '@/components/useJustMoved'
import {GraphiteGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {LabelText, NoteText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import type {TextKey, Translate} from '@/core/translate'
import {getHeaderText} from './contact-search'

interface Props {
  translate: Translate
  filteredCount: number
  totalCount: number
  /** Of those shown. */
  selectedCount: number
  headerSubtitles: {all: TextKey; filtered: TextKey}
  selectAll: () => void
  unselectAll: () => void
  disableSelectAll?: boolean
}

/** How many people a picker shows, and a way to choose or drop them all. */
export function SelectableListHeader({
  selectAll,
  unselectAll,
  disableSelectAll = false,
  selectedCount,
  ...counts
}: Props) {
  const styles = useStyles()
  const hasJustMoved = use(JustMoved)
  const {translate, filteredCount} = counts
  // With nobody listed there is no header at all. The return has to stay below the hooks, which
  // React must meet in the same order each time.
  if (filteredCount === 0) return null

  // Holds only if both numbers are about the people shown. Selected people whom a search hides
  // would spoil the comparison: 4 selected of 3 shown would offer to select all.
  const areAllSelected = selectedCount === filteredCount
  const offersSelect = !disableSelectAll && !areAllSelected
  // Normally this needs everybody selected: 3 of 3, but not 2 of 3. Where selecting all is
  // disabled it is offered from 2 on, and a single choice gets no button. It never holds together
  // with offersSelect.
  const offersUnselect =
    selectedCount > 0 && (disableSelectAll ? selectedCount > 1 : areAllSelected)
  const action = translate(
    offersSelect ? 'BROADCAST_BUTTON_TITLE_SELECT_ALL' : 'BROADCAST_BUTTON_TITLE_DESELECT_ALL',
  )
  const onPress = () => {
    // The first half of a double press ends the search, and "all" are everybody then.
    if (hasJustMoved()) return
    // The button exists only if one of the two is offered, so otherwise it must be to unselect.
    if (offersSelect) selectAll()
    else unselectAll()
  }

  return (
    <View style={styles.header}>
      <SensitiveText role="status" style={styles.count}>
        {getHeaderText(counts)}
      </SensitiveText>
      {(offersSelect || offersUnselect) && (
        <Touchable aria-label={action} onPress={onPress} style={styles.action}>
          <SensitiveText numberOfLines={1} style={styles.actionName}>
            {action}
          </SensitiveText>
        </Touchable>
      )}
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: SideMargin,
  },
  count: {flex: 1, ...NoteText, color: GraphiteGrey},
  /** The words end at the margin. */
  action: {minHeight: 44, justifyContent: 'center', marginRight: -10, paddingHorizontal: 9},
  actionName: {...LabelText, color: readableOnWhite(theme.PrimaryColor)},
}))

/*
 * Draws the first step of a broadcast: a searchable list of patients with a tick for each, and a
 * header that counts the ticked ones and leads on to the draft. The choice, the search and the
 * navigation live in `useSelectContacts`, and `useMissingContacts` tells whether the loading has
 * failed. A tap on a row goes to the store through that hook and comes back as a new `isSelected`
 * and a new count.
 */
import {StyleSheet, View} from 'react-native'

import {ContactList} from '@/components/contacts/ContactList'
import {NobodyHere} from '@/components/contacts/NobodyHere'
import {SelectableContactItem} from '@/components/contacts/SelectableContactItem'
import {SelectableListHeader} from '@/components/contacts/SelectableListHeader'
import {useMissingContacts} from '@/components/contacts/useMissingContacts'
import {SearchBar} from '@/components/controls/SearchBar'
import {Header} from '@/components/Header'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners} from '@/components/overlays/Banners'
import {LightGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn, PageColumn} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import type {Contact} from '@/state/records/contact'
import {failureBanner} from './useBroadcast'
import {useSelectContacts} from './useSelectContacts'

/**
 * `as const` keeps the literal types; without it both values would widen to `string` and no longer
 * be known as particular text keys.
 */
const headerSubtitles = {
  all: 'CONTACT_LIST_HEADER_SUBTITLE_ALL',
  filtered: 'CONTACT_LIST_HEADER_SUBTITLE_FILTERED',
} as const

/** Chooses the patients who get the message. */
export function SelectContacts({navigation}: ScreenProps) {
  const translate = useTranslate()
  const contacts = useMissingContacts()
  // `choice` gathers what is left of the hook's result: `isSelected` and the handlers.
  const {query, setQuery, listed, totalCount, selectedCount, ...choice} =
    useSelectContacts(navigation)

  // Made anew at each render, since `choice.isSelected` looks into the recipients of that render.
  // A memoised version that leaves it out of its dependencies would show old ticks.
  const renderRow = ({item}: {item: Contact}) => (
    <SelectableContactItem
      contact={item}
      selected={choice.isSelected(item)}
      handleSelect={choice.onSelect}
      handleUnselect={choice.onUnselect}
    />
  )

  // An empty list has three meanings, and the order of the checks matters. A failed loading comes
  // first, or it would pass for having no patients. If there are patients but the search finds
  // none, say 0 of 5, `totalCount` is 5 and nothing is drawn here. Only a `totalCount` of 0
  // without a failure shows `NobodyHere`. The header with its select-all goes away with the rows.
  return (
    <View style={styles.screen}>
      <Header
        title={translate('BROADCAST_HEADER_TITLE_SELECT_CONTACTS')}
        subTitleWithCount={{
          count: selectedCount,
          text: translate('BROADCAST_HEADER_SUBTITLE_SELECTED_CONTACTS_COUNT').trim(),
        }}
        leftTitle={translate('GENERIC_CANCEL')}
        leftOnPress={choice.onCancel}
        rightTitle={translate('GENERIC_NEXT')}
        rightDisabled={selectedCount === 0}
        rightOnPress={choice.onNext}
        searchComponent={
          <View style={styles.column}>
            <SearchBar
              placeholder={translate('CONTACT_LIST_TEXT_INPUT_PLACEHOLDER_SEARCH')}
              query={query}
              setQuery={setQuery}
            />
          </View>
        }
      />
      <Banners items={[failureBanner]} />
      <ContactList
        contacts={listed}
        search={query}
        renderItem={renderRow}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={Line}
        ListHeaderComponent={
          listed.length ? (
            <>
              <SelectableListHeader
                translate={translate}
                headerSubtitles={headerSubtitles}
                filteredCount={listed.length}
                totalCount={totalCount}
                selectedCount={selectedCount}
                selectAll={choice.onSelectAll}
                unselectAll={choice.onUnselectAll}
              />
              <Line />
            </>
          ) : null
        }
        ListEmptyComponent={
          contacts.areMissing ? (
            <TryAgain load={contacts.load} />
          ) : totalCount ? null : (
            <NobodyHere />
          )
        }
      />
    </View>
  )
}

/**
 * Stands between the rows and, placed by hand, below the list's header, as separators come only
 * between items. It is declared outside the screen so that it stays the same component from render
 * to render and isn't mounted afresh.
 */
const Line = () => <View style={styles.line} />

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: ContentColumn,
  list: PageColumn,
  line: {height: 1, backgroundColor: LightGrey2},
})

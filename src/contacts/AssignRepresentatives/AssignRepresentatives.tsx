/*
 * Shows a searchable list of colleagues in which rows can be selected one by one or all together,
 * and passes the choice on with the button at the right of the header. State and actions come from
 * `useAssignRepresentatives`; this component only lays them out. The query goes from the search
 * bar to the hook, which gives back the filtered rows, and the list gets the same query as its
 * `search`. While the choice is being saved, a modal covers the screen.
 */
import {StyleSheet, View} from 'react-native'

import {ContactList} from '@/components/contacts/ContactList'
import {NobodyHere} from '@/components/contacts/NobodyHere'
import {SelectableContactItem} from '@/components/contacts/SelectableContactItem'
import {SelectableListHeader} from '@/components/contacts/SelectableListHeader'
import {SearchBar} from '@/components/controls/SearchBar'
import {Header} from '@/components/Header'
import {LoadingModal, LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SYSTEM_MESSAGE_ASSIGN_REPS_ERROR} from '@/core/settings/system-message-keys'
import {LightGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn, PageColumn} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useAssignRepresentatives} from './useAssignRepresentatives'

/**
 * Translation keys, not texts. `as const` keeps them as literal types, where a plain object would
 * widen them to `string`.
 */
const headerSubtitles = {
  all: 'REPRESENTATIVES_SUBTITLE_ALL',
  filtered: 'REPRESENTATIVES_SUBTITLE_FILTERED',
} as const

/** Chooses the colleagues who look after the current contact. */
export function AssignRepresentatives({navigation}: ScreenProps) {
  // Loading, failing and saving are separate flags here: the first two decide what stands in an
  // empty list and in its footer, the last one only drives the modal.
  const picker = useAssignRepresentatives(navigation)
  const translate = useTranslate()
  // `totalCount` tells an empty list from a search without hits. With 12 colleagues and no hit,
  // nothing is drawn in place of the rows, and the list header gets 0 and 12 as its counts. With a
  // total of 0 there is a spinner while loading and `NobodyHere` afterwards, unless loading has
  // failed: then only the footer offers another try. Whether a row is selected is looked up by id,
  // so the order and the filter of the rows don't matter to it.
  const {totalCount, filteredRepresentatives, selectedCount, selectedRepresentativesMap} = picker

  return (
    <View style={styles.screen}>
      <Header
        title={translate('ASSIGN_REPS_HEADER_TITLE_SELECT_CONTACTS')}
        leftTitle={translate('GENERIC_CANCEL')}
        leftOnPress={picker.goBack}
        rightTitle={translate('GENERIC_DONE')}
        rightOnPress={picker.goToNext}
        subTitleWithCount={{
          count: selectedCount,
          // The number stands in a circle of its own.
          text: translate('BROADCAST_HEADER_SUBTITLE_SELECTED_CONTACTS_COUNT', {count: ''}).trim(),
        }}
        searchComponent={
          <View style={ContentColumn}>
            <SearchBar
              placeholder={translate('REPRESENTATIVES_LIST_TEXT_INPUT_PLACEHOLDER_SEARCH')}
              query={picker.query}
              setQuery={picker.setQuery}
            />
          </View>
        }
      />
      <View style={styles.body}>
        <Banners
          individualId={picker.individualId}
          items={[
            errorBanner(SYSTEM_MESSAGE_ASSIGN_REPS_ERROR, 'SYSTEM_MESSAGE_ASSIGN_REPS_ERROR'),
          ]}
        />
        <ContactList
          contacts={filteredRepresentatives}
          search={picker.query}
          renderItem={({item}) => (
            <SelectableContactItem
              contact={item}
              selected={selectedRepresentativesMap.has(item.id)}
              handleSelect={picker.selectRepresentative}
              handleUnselect={picker.unselectRepresentative}
            />
          )}
          contentContainerStyle={styles.list}
          ItemSeparatorComponent={Line}
          ListHeaderComponent={
            <View style={filteredRepresentatives.length > 0 && styles.header}>
              <SelectableListHeader
                translate={translate}
                filteredCount={filteredRepresentatives.length}
                totalCount={totalCount}
                selectedCount={selectedCount}
                headerSubtitles={headerSubtitles}
                selectAll={picker.selectAll}
                unselectAll={picker.unselectAll}
              />
            </View>
          }
          ListEmptyComponent={
            totalCount || picker.hasFailed ? null : picker.isLoading ? LoadingSpinner : NobodyHere
          }
          ListFooterComponent={picker.hasFailed ? <TryAgain load={picker.load} /> : null}
        />
      </View>
      <LoadingModal loading={picker.isSaving} />
    </View>
  )
}

/**
 * Declared outside the component to stay the same type at each render; one created inside would
 * make React mount the separators anew.
 */
const Line = () => <View style={styles.line} />

/**
 * The border of `header` stands in for a separator above the first row, and is therefore applied
 * only when there are rows.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  body: {flex: 1},
  list: PageColumn,
  line: {height: 1, backgroundColor: LightGrey2},
  header: {borderBottomWidth: 1, borderBottomColor: LightGrey2},
})

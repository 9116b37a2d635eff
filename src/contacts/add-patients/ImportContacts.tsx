/*
 * Shows the phone's address book as a searchable list in which people can be ticked and then added
 * together. Selection, search and limits are kept by useImportContacts; this code turns them into
 * rows, a header, banners and a button. Each contact becomes one of two kinds of row, depending on
 * whether that person is a patient already. The selected count it receives feeds the head, the
 * list header and the button alike.
 */
import {StyleSheet, View} from 'react-native'

import {ContactItem, ContactItemStyle} from '@/components/contacts'
import {ContactList} from '@/components/contacts/ContactList'
import {SelectableContactItem} from '@/components/contacts/SelectableContactItem'
import {SelectableListHeader} from '@/components/contacts/SelectableListHeader'
import {Button} from '@/components/controls/Button'
import {SearchBar} from '@/components/controls/SearchBar'
import {HeaderStyle} from '@/components/Header/HeaderStyle'
import {LoadingSpinner} from '@/components/loading'
import {Banners} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {
  SYSTEM_MESSAGE_CONTACT_ACCESS_LIMIT_REACHED,
  SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED,
} from '@/core/settings/system-message-keys'
import {DravonelBlack, GraphiteGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn, SideMargin} from '@/core/theme/sizes'
import {DialogTitle} from '@/core/theme/text'
import {type Translate, useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {type ImportContactsProps, useImportContacts} from './useImportContacts'

const headerSubtitles = {
  all: 'IMPORT_CONTACTS_HEADER_SUBTITLE_ALL',
  filtered: 'IMPORT_CONTACTS_HEADER_SUBTITLE_FILTERED',
} as const
/**
 * Spread into both kinds of row, so patients and selectable people are laid out alike.
 */
const nameOnly = {hideAvatar: true, hideAssignedReps: true}

/**
 * Zero gives the general word, which goes with the disabled button. One has a text of its own
 * without a count, and 5 passes {count: 5} to the text for many.
 */
const toButtonText = (translate: Translate, count: number) => {
  if (count === 0) return translate('GENERIC_ADD')
  if (count === 1) return translate('IMPORT_CONTACTS_ADD_ONE')
  return translate('IMPORT_CONTACTS_ADD_MANY', {count})
}

/** Chooses people from the phone's address book. */
export function ImportContacts(props: ImportContactsProps) {
  const translate = useTranslate()
  // The rest, kept as contacts, holds the query, the tests for a single person and the actions.
  const {filteredContacts, totalCount, selectedCount, ...contacts} = useImportContacts(props)

  // Being a patient is tested first, so such a person never gets a checkbox. At the limit only
  // unselected rows are disabled: for a selected one, !false && !true is false, so it can still be
  // unticked to make room. The phone number is hidden where hasOwnName holds, and otherwise helps
  // to tell rows apart.
  const renderRow = ({item}: {item: Contact}) =>
    contacts.isPatient(item) ? (
      <ExistingContactItem contact={item} hidePhoneNumber={contacts.hasOwnName(item)} />
    ) : (
      <SelectableContactItem
        {...nameOnly}
        contact={item}
        hidePhoneNumber={contacts.hasOwnName(item)}
        selected={contacts.isSelected(item)}
        disabled={!contacts.withinSelectedContactsLimit && !contacts.isSelected(item)}
        handleSelect={contacts.selectContact}
        handleUnselect={contacts.unselectContact}
      />
    )

  // The list header gets unselectAll for both of its actions, so neither of them can tick
  // everybody at once and overrun the limit. It is left out when no rows match. An empty list
  // shows the spinner only until the phone's contacts have been read; after that, a search without
  // matches doesn't look like loading. The button is disabled at a count of zero, so addContacts
  // isn't called from it with nothing chosen in view.
  return (
    <View style={styles.content}>
      <View style={styles.head}>
        <SensitiveText role="heading" style={styles.title}>
          {translate('IMPORT_CONTACTS_HEADER_TITLE_SELECT_CONTACTS')}
        </SensitiveText>
        <View style={HeaderStyle.subHeaderContainer}>
          <SensitiveText style={HeaderStyle.subHeaderCount}>{selectedCount}</SensitiveText>
          <SensitiveText style={HeaderStyle.subHeaderWithCount}>
            {translate('BROADCAST_HEADER_SUBTITLE_SELECTED_CONTACTS_COUNT').trim()}
          </SensitiveText>
        </View>
      </View>
      <SearchBar
        placeholder={translate('IMPORT_CONTACTS_NAME_OR_NUMBER')}
        query={contacts.query}
        setQuery={contacts.setQuery}
      />
      <Banners
        items={[
          {
            messageKey: SYSTEM_MESSAGE_CONTACT_ACCESS_LIMIT_REACHED,
            text: 'SYSTEM_MESSAGE_CONTACT_ACCESS_LIMIT_REACHED',
            look: 'info',
            dissolveAfter: 3_000,
          },
          {
            messageKey: SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED,
            text: 'SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED',
            look: 'error',
            dissolveAfter: 3_000,
          },
        ]}
      />
      <View style={styles.list}>
        <ContactList
          contacts={filteredContacts}
          search={contacts.query}
          renderItem={renderRow}
          ItemSeparatorComponent={Line}
          ListHeaderComponent={
            filteredContacts.length ? (
              <>
                <SelectableListHeader
                  translate={translate}
                  headerSubtitles={headerSubtitles}
                  filteredCount={filteredContacts.length}
                  totalCount={totalCount}
                  selectedCount={selectedCount}
                  disableSelectAll
                  selectAll={contacts.unselectAll}
                  unselectAll={contacts.unselectAll}
                />
                <Line />
              </>
            ) : null
          }
          ListEmptyComponent={contacts.hasReadPhoneContacts ? null : <LoadingSpinner />}
        />
      </View>
      <View style={styles.bar}>
        <Button
          text={toButtonText(translate, selectedCount)}
          buttonStyle="primary-color"
          size="large"
          wideButton
          disabled={selectedCount === 0}
          onPress={contacts.addContacts}
        />
      </View>
    </View>
  )
}

/** Somebody who is a patient already. */
function ExistingContactItem(props: {contact: Contact; hidePhoneNumber: boolean}) {
  const translate = useTranslate()
  // Offers no way to select, only the name in a quieter style and a label that says why.
  return (
    <ContactItem {...nameOnly} {...props} nameStyle={styles.existing}>
      <SensitiveText style={styles.existingLabel}>
        {translate('IMPORT_CONTACTS_EXISTING')}
      </SensitiveText>
    </ContactItem>
  )
}

/**
 * Used as the separator between rows and once more, placed by hand, under the list header. Defined
 * outside the component so that it stays the same component type from one render to the next; a
 * new one each time would make React mount the lines afresh. It may refer to styles further down
 * because that is read only when a line is drawn.
 */
const Line = () => <View style={styles.line} />

/**
 * The side margins of 60 are equal, which keeps the title centred while leaving room for the icon.
 * Where a shared style is spread, it comes first, so that the font, colour and alignment after it
 * take effect; the other way round they could be overwritten.
 */
const styles = StyleSheet.create({
  content: {...ContentColumn, flex: 1},
  /** Beside the sheet's close icon. */
  head: {gap: 4, marginTop: -44, marginBottom: 8, marginHorizontal: 60, alignItems: 'center'},
  title: {...DialogTitle, color: DravonelBlack, textAlign: 'center'},
  list: {flex: 1},
  existing: {...ContactItemStyle.name, fontFamily: 'opensans-regular', color: GraphiteGrey},
  existingLabel: {...ContactItemStyle.customLabel, alignSelf: 'center'},
  line: {height: 1, backgroundColor: LightGrey2},
  bar: {
    paddingTop: 12,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
  },
})

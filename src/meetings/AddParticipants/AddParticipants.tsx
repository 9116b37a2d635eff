/*
 * Shows the contacts in sections under a search bar and lets people be picked for the appointment.
 * useStep supplies the form, and the inner component passes it to useAddParticipants, which owns
 * the query, the selection, the limit and the saving. The list, the header's count and the button
 * at the foot all draw from that one object. Contacts that failed to arrive are handled apart,
 * through useMissingContacts, with a way to try again below the list.
 */
import {SectionList, StyleSheet, View} from 'react-native'

import type {Appointment} from '@/backend/meetings/appointment'
import {AboveKeyboard} from '@/components/AboveKeyboard'
import {SelectableContactItem} from '@/components/contacts/SelectableContactItem'
import {useMissingContacts} from '@/components/contacts/useMissingContacts'
import {Button} from '@/components/controls/Button'
import {SearchBar} from '@/components/controls/SearchBar'
import {
  EducationalText,
  EducationalTextDirection,
  EducationalTextTheme,
} from '@/components/EducationalText'
import {Header} from '@/components/Header'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners} from '@/components/overlays/Banners'
import {SafeAreaFoot} from '@/components/safe-area'
import {useStep} from '@/components/useStep'
import {useTopOfSearch} from '@/components/useTopOfSearch'
import {isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED} from '@/core/settings/system-message-keys'
import {DravonelWhite, LightGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn, PageColumn, SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import type {Contact} from '@/state/records/contact'
import {SectionHeader} from '../SectionHeader'
import {AddByPhoneNumberItem} from './AddByPhoneNumberItem'
import {type Props, useAddParticipants} from './useAddParticipants'

/** Chooses who joins the new appointment. */
export function AddParticipants(props: ScreenProps) {
  // The appointment is shared with the form for a phone number, so guests added there belong to
  // the same one.
  const form = useStep<Appointment>({what: 'appointment', screenName: 'AddParticipants'})
  // Nothing is drawn without a form, and the hooks of the inner component can count on having it.
  return form && <Picker {...props} form={form} />
}

function Picker(props: Props) {
  const picker = useAddParticipants(props)
  // Apart from the picker's own state: it only decides whether the list's footer offers another
  // attempt.
  const contacts = useMissingContacts()
  const translate = useTranslate()
  // The ref goes to the list and the hook gets the query, so it can act on the list when the
  // search changes. Its type has to match the sections: contacts as items, and a title for each
  // section.
  const list = useTopOfSearch<SectionList<Contact, {title: string}>>(picker.query)

  // Rows count as selected by phone number, not by id, so a guest and a contact with the same
  // number are one choice. At the limit, the row for a phone number and the contacts all get
  // disabled. Taps reach a row while the keyboard is open, instead of only closing it, and on
  // phones dragging the list puts the keyboard away. In the footer, a failed load goes before the
  // educational text, so the two never show together.
  return (
    <AboveKeyboard style={styles.screen}>
      <Header
        title={translate('MEETING_HEADER_ADD_PARTICIPANTS')}
        leftTitle={translate('GENERIC_CANCEL')}
        leftOnPress={picker.goBack}
        subTitleWithCount={{
          count: picker.selectedCount,
          // The number stands in a circle of its own.
          text: translate('BROADCAST_HEADER_SUBTITLE_SELECTED_CONTACTS_COUNT', {count: ''}).trim(),
        }}
        searchComponent={
          <View style={ContentColumn}>
            <SearchBar
              placeholder={translate('CONTACT_LIST_TEXT_INPUT_PLACEHOLDER_SEARCH')}
              query={picker.query}
              setQuery={picker.setQuery}
            />
          </View>
        }
      />
      <Banners
        items={[
          {
            messageKey: SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED,
            text: 'SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED',
            look: 'error',
            dissolveAfter: 3_000,
          },
        ]}
      />
      <SectionList
        ref={list}
        onPointerEnter={picker.onPointerEnter}
        sections={picker.listData}
        keyExtractor={({id}) => id}
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={isWeb ? 'none' : 'on-drag'}
        style={styles.list}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <AddByPhoneNumberItem
            disabled={!picker.withinSelectedContactsLimit}
            onPress={picker.addByPhoneNumber}
          />
        }
        renderSectionHeader={({section}) => <SectionHeader text={section.title} />}
        ItemSeparatorComponent={Line}
        renderSectionFooter={Line}
        renderItem={({item}) => (
          <SelectableContactItem
            contact={item}
            selected={picker.selectedContactsByPhone.has(item.phoneNumber)}
            disabled={!picker.withinSelectedContactsLimit}
            handleSelect={picker.selectContact}
            handleUnselect={picker.unselectContact}
            hideAssignedReps
            customLabel={
              picker.manuallyAddedGuestsByPhone.has(item.phoneNumber)
                ? translate('NEW_MEETING_IMPORTED_FROM_PHONEBOOK')
                : undefined
            }
          />
        )}
        ListFooterComponent={
          contacts.areMissing ? (
            <TryAgain load={contacts.load} />
          ) : picker.shouldDisplayEducationalText ? (
            <EducationalText
              text={translate('EDUCATIONAL_TEXT_ADD_PARTICIPANTS')}
              theme={EducationalTextTheme.LightBackground}
              direction={EducationalTextDirection.UpArrow}
            />
          ) : undefined
        }
      />
      <View style={styles.bar}>
        <View style={styles.button}>
          <Button
            text={translate('GENERIC_DONE')}
            buttonStyle="primary-color"
            size="large"
            wideButton
            disabled={!picker.enableSave}
            onPress={picker.save}
          />
          <SafeAreaFoot />
        </View>
      </View>
    </AboveKeyboard>
  )
}

/**
 * Stands between the rows and, as the section's footer, after the last one. It is defined outside
 * the component to stay the same between renders; a function made anew each time would count as
 * another component and mount the lines afresh.
 */
const Line = () => <View style={styles.line} />

/**
 * The list takes the height that is left, so the bar with the button stays at the foot and doesn't
 * scroll. The bar's border spans the full width, while the button inside is centred and stops
 * growing at 440.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  list: {flex: 1, width: '100%'},
  content: PageColumn,
  line: {height: 1, backgroundColor: LightGrey2},
  bar: {
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
    backgroundColor: DravonelWhite,
  },
  button: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
  },
})

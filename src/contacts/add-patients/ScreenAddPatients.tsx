import BookUser from 'lucide-react-native/icons/book-user'
import PencilLine from 'lucide-react-native/icons/pencil-line'
import {StyleSheet, View} from 'react-native'

import {FormattedText} from '@/components/FormattedText'
import {FormView} from '@/components/form-view'
import {ActionButton} from '@/contacts/ActionButton'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {isWeb} from '@/core/device/platform'
import {ANDROID_PLAYSTORE_APP_URL, IOS_APPSTORE_APP_URL} from '@/core/settings/product-settings'
import {GraphiteGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {type AddPatientsProps, useAddPatients} from './useAddPatients'

/** The ways to add patients to the workspace, or guests to the appointment that is being made. */
export function ScreenAddPatients(props: AddPatientsProps) {
  const translate = useTranslate()
  const {addToMeeting, handleAddPatientFromContacts, handleAddPatientManually} =
    useAddPatients(props)
  const ending = addToMeeting ? 'FOR_MEETING_GUESTS' : 'INVITE_ONLY'

  return (
    <FormView>
      <FormView.Header
        title={translate('SCREEN_ADD_PATIENTS_HEADER')}
        onBack={() => safelyGoBack(props.navigation)}
      />
      <FormView.ScrollContent>
        <FormView.Title>{translate('SCREEN_ADD_PATIENTS_TITLE_INVITE_ONLY')}</FormView.Title>
        <View style={styles.ways}>
          {!isWeb && (
            <ActionButton
              icon={BookUser}
              title={translate('SCREEN_ADD_PATIENTS_ACTION_1')}
              description={translate(`SCREEN_ADD_PATIENTS_ACTION_1_DESCRIPTION_${ending}`)}
              onPress={handleAddPatientFromContacts}
            />
          )}
          <ActionButton
            icon={PencilLine}
            title={translate('SCREEN_ADD_PATIENTS_ACTION_2')}
            description={translate(`SCREEN_ADD_PATIENTS_ACTION_2_DESCRIPTION_${ending}`)}
            onPress={handleAddPatientManually}
          />
          {isWeb && <StoreHint />}
        </View>
      </FormView.ScrollContent>
    </FormView>
  )
}

/** A browser has no address book. */
function StoreHint() {
  const translate = useTranslate()
  const store = (address: string) => ({
    style: styles.link,
    onPress: () => openInBrowser(address).catch(ignoreError),
  })
  return (
    <FormattedText
      text={translate('SYSTEM_MESSAGE_CONTACT_IMPORT_WEB_ERROR')}
      formatMap={{link1: store(IOS_APPSTORE_APP_URL), link2: store(ANDROID_PLAYSTORE_APP_URL)}}
      style={styles.hint}
    />
  )
}

const styles = StyleSheet.create({
  ways: {gap: 12, marginTop: 32, marginHorizontal: SideMargin},
  hint: {marginTop: 12, ...NoteText, color: GraphiteGrey},
  link: {textDecorationLine: 'underline'},
})

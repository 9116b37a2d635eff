import {useEffect} from 'react'
import {useStore} from 'react-redux'

import {
  trackRepresentativeContactAddManual,
  trackRepresentativeContactImport,
} from '@/backend/analytics/trackers'
import {requestPermissionToAccessContacts} from '@/backend/contacts/phone-contacts'
import {showActionModal} from '@/components/action-modal/show-action-modal'
import {isWeb} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {getTranslate} from '@/core/translate'
import {
  REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER,
  REPRESENTATIVES_ADD_INDIVIDUAL_PHONE,
  type REPRESENTATIVES_ADD_PATIENTS,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import type {AppStore} from '@/state/store/store-access'

export type AddPatientsProps = ScreenProps<typeof REPRESENTATIVES_ADD_PATIENTS>

export const useAddPatients = ({navigation, route}: AddPatientsProps) => {
  const {dispatch} = useStore() as AppStore
  const {importContacts = false, addToMeeting = false} = route.params ?? {}

  /** By then, another screen may be open. */
  const contactsAdded = (numberOfContacts: number) => {
    logger.info(`${numberOfContacts} contact[s] imported.`)
    const title = getTranslate()('MODAL_CONTACTS_ADDED_SUMMARY_LINE_1', {count: numberOfContacts})
    dispatch(showActionModal('ContactAddedSummary', {title}))
  }

  const handleAddPatientFromContacts = async () => {
    if (!(await requestPermissionToAccessContacts())) {
      dispatch(showActionModal('AllowAccessPhoneContacts', {navigation, addToMeeting}))
      return
    }
    trackRepresentativeContactImport()
    dispatch(
      showActionModal('ImportContacts', {
        navigation,
        addToMeeting,
        contactsAdded,
        disableModalSwipe: true,
        forceFullHeight: true,
        noContentPadding: true,
      }),
    )
  }

  const handleAddPatientManually = () => {
    if (addToMeeting) return navigation.replace(REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER)
    trackRepresentativeContactAddManual()
    navigation.navigate(REPRESENTATIVES_ADD_INDIVIDUAL_PHONE)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each link that leads here
  useEffect(() => {
    if (importContacts && !isWeb) handleAddPatientFromContacts()
  }, [route.params])

  return {addToMeeting, handleAddPatientFromContacts, handleAddPatientManually}
}

import {useSelector} from 'react-redux'

import {Header, ThemedBackIcon} from '@/components/Header'
import {useLeaveWhenGone} from '@/components/useLeaveWhenGone'
import {safelyGoBack} from '@/navigation/navigation'
import {
  type REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT,
  type REPRESENTATIVES_PATIENT_CHAT,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectCurrentContact} from '@/state/contacts'
import {PatientConversation} from './PatientConversation'

/** The conversation with the current contact: make somebody that before you open it. */
export function PatientChat({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVES_PATIENT_CHAT | typeof REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT>) {
  const contact = useSelector(selectCurrentContact)
  const goBack = () => safelyGoBack(navigation, REPRESENTATIVES_PATIENTS)

  useLeaveWhenGone(navigation)

  if (!contact) return <Header leftIcon={ThemedBackIcon} leftOnPress={goBack} />
  return (
    <PatientConversation
      // Whatever has been typed or picked for one patient must not reach the next.
      key={contact.id}
      contact={contact}
      navigation={navigation}
      opensWithMenu={route.params?.withShareMenu}
    />
  )
}

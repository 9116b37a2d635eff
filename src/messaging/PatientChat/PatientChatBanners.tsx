import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {FormattedText} from '@/components/FormattedText'
import {alertService} from '@/components/overlays/alert-service'
import {SystemMessage} from '@/components/overlays/SystemMessage'
import {
  SYSTEM_MESSAGE_APPOINTMENT_SCHEDULED_FOR_PATIENT,
  SYSTEM_MESSAGE_INVITATION_RESENT_ERROR,
  SYSTEM_MESSAGE_INVITATION_RESENT_SUCCESS,
  SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR,
  SYSTEM_MESSAGE_PATIENT_LOGGED_IN,
  SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN,
  SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR,
  SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS,
  SYSTEM_MESSAGE_SHARE_FORM_ERROR,
  SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
  SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION,
} from '@/core/settings/system-message-keys'
import {nameToTitleCase} from '@/core/text/person-names'
import {Cerulean, DravonelBlack} from '@/core/theme/colors'
import {ContentColumn, HeaderZIndex, MessageBubbleText} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {selectOrganizationUuid} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient} from '@/state/system-message'
import {resendInvitation} from './resend-invitation'
import {useNewcomerBanner} from './useNewcomerBanner'

const passing = [
  {
    messageKey: SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR,
    text: 'PATIENT_CHAT_RESOLVE_ERROR',
    error: true,
  },
  {
    messageKey: SYSTEM_MESSAGE_SHARE_FORM_ERROR,
    text: 'SYSTEM_MESSAGE_SHARE_FORM_ERROR',
    error: true,
  },
  {
    messageKey: SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION,
    text: 'SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION',
    error: true,
  },
  {
    messageKey: SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS,
    text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS',
  },
  {
    messageKey: SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR,
    text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR',
    error: true,
  },
  {
    messageKey: SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
    text: 'SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS',
  },
  {
    messageKey: SYSTEM_MESSAGE_INVITATION_RESENT_SUCCESS,
    text: 'SYSTEM_MESSAGE_INVITATION_RESENT',
    dismissable: true,
  },
  {
    messageKey: SYSTEM_MESSAGE_INVITATION_RESENT_ERROR,
    text: 'GENERIC_ERROR_TRY_AGAIN',
    error: true,
    dismissable: true,
  },
]

/** How actions in this conversation ended, and whether a new patient can read it yet. */
export function PatientChatBanners({contact}: {contact: Contact}) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const date = useNewcomerBanner(contact)
  const {id, firstName, lastName} = contact

  const explainReminders = () =>
    alertService(
      {
        title: translate('MEETING_INFORMATION_POPUP_TITLE'),
        message: translate('MEETING_INFORMATION_POPUP_MESSAGE'),
        buttons: [{text: translate('GENERIC_OK')}],
      },
      dispatch,
    )

  return (
    <>
      <View style={styles.column}>
        <SystemMessage
          messageKey={aboutPatient(SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN, id)}
          warning
          sticky
          dismissable
        >
          <FormattedText
            text={translate('PATIENT_CHAT_NEVER_LOGGED_IN_MESSAGE_AAPPAA', {firstName})}
            formatMap={{
              link: {
                style: styles.link,
                onPress: () => resendInvitation(dispatch, translate, organizationId, contact),
              },
            }}
            style={styles.text}
          />
        </SystemMessage>
        <SystemMessage
          messageKey={aboutPatient(SYSTEM_MESSAGE_APPOINTMENT_SCHEDULED_FOR_PATIENT, id)}
          warning
          sticky
        >
          <FormattedText
            text={translate('PATIENT_CHAT_INVITED_TO_APPOINTMENT_AAPPAA', {firstName, date})}
            formatMap={{link: {style: styles.link, onPress: explainReminders}}}
            style={styles.text}
          />
        </SystemMessage>
        <SystemMessage
          messageKey={aboutPatient(SYSTEM_MESSAGE_PATIENT_LOGGED_IN, id)}
          message={translate('PATIENT_CHAT_LOGGED_IN_MESSAGE', {firstName})}
          sticky
          dismissable
        />
      </View>
      <View style={styles.passing}>
        {passing.map(({messageKey, text, ...look}) => (
          <SystemMessage
            key={messageKey}
            messageKey={aboutPatient(messageKey, id)}
            message={translate(text, {username: nameToTitleCase(firstName, lastName)})}
            adjustForHeader={false}
            {...look}
          />
        ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  column: ContentColumn,
  /** They lie over the messages, below all that they speak of: the resolve bar and the invitation. */
  passing: {zIndex: HeaderZIndex},
  text: {
    fontFamily: 'opensans-regular',
    fontSize: MessageBubbleText,
    lineHeight: 24,
    color: DravonelBlack,
  },
  link: {color: Cerulean, textDecorationLine: 'underline'},
})

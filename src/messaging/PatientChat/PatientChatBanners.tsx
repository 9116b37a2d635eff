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
  SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS,
  SYSTEM_MESSAGE_SHARE_FORM_ERROR,
  SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
  SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION,
} from '@/core/settings/system-message-keys'
import {nameToTitleCase} from '@/core/text/person-names'
import {Black, Cerulean} from '@/core/theme/colors'
import {ContentColumn, HeaderZIndex, MessageBubbleText} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {selectOrganizationUuid} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {resendInvitation} from './resend-invitation'
import {useNewcomerBanner} from './useNewcomerBanner'

/** How actions in this conversation ended, and whether a new patient can read it yet. */
export function PatientChatBanners({contact}: {contact: Contact}) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const date = useNewcomerBanner(contact)
  const {firstName, lastName} = contact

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
          messageKey={SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN}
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
        <SystemMessage messageKey={SYSTEM_MESSAGE_APPOINTMENT_SCHEDULED_FOR_PATIENT} warning sticky>
          <FormattedText
            text={translate('PATIENT_CHAT_INVITED_TO_APPOINTMENT_AAPPAA', {firstName, date})}
            formatMap={{link: {style: styles.link, onPress: explainReminders}}}
            style={styles.text}
          />
        </SystemMessage>
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_PATIENT_LOGGED_IN}
          message={translate('PATIENT_CHAT_LOGGED_IN_MESSAGE', {firstName})}
          sticky
          dismissable
        />
      </View>
      <View style={styles.passing}>
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR}
          message={translate('PATIENT_CHAT_RESOLVE_ERROR')}
          adjustForHeader={false}
          error
        />
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_SHARE_FORM_ERROR}
          message={translate('SYSTEM_MESSAGE_SHARE_FORM_ERROR')}
          adjustForHeader={false}
          error
        />
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION}
          message={translate('SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION')}
          adjustForHeader={false}
          error
        />
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS}
          message={translate('SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS')}
          adjustForHeader={false}
        />
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS}
          message={translate('SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS', {
            username: nameToTitleCase(firstName, lastName),
          })}
          adjustForHeader={false}
        />
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_INVITATION_RESENT_SUCCESS}
          message={translate('SYSTEM_MESSAGE_INVITATION_RESENT')}
          adjustForHeader={false}
          dismissable
        />
        <SystemMessage
          messageKey={SYSTEM_MESSAGE_INVITATION_RESENT_ERROR}
          message={translate('GENERIC_ERROR_TRY_AGAIN')}
          adjustForHeader={false}
          error
          dismissable
        />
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
    color: Black,
  },
  link: {color: Cerulean, textDecorationLine: 'underline'},
})

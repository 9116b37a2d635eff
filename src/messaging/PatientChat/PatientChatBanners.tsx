/*
 * Lists the notices that can stand in the conversation with one patient and hands them to Banners,
 * with the patient's id and the names for their texts. What raises a notice lies elsewhere and
 * meets this list through the system message keys: useNewcomerBanner raises the three about a new
 * patient, resendInvitation the two about a repeated invitation. A press on the link of the first
 * notice starts that invitation, and its success takes the notice down.
 */
import {useDispatch, useSelector} from 'react-redux'

import {alertService} from '@/components/overlays/alert-service'
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import * as keys from '@/core/settings/system-message-keys'
import {formatNameOrNumber, nameToTitleCase} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {selectOrganizationUuid} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {resendInvitation} from './resend-invitation'
import {useNewcomerBanner} from './useNewcomerBanner'

/**
 * Nothing here depends on the contact, so one list outside the component serves all renders. The
 * entries written out in full don't set stays, unlike the three about a new patient.
 */
const outcomes: Banner[] = [
  errorBanner(keys.SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR, 'PATIENT_CHAT_RESOLVE_ERROR'),
  errorBanner(keys.SYSTEM_MESSAGE_SHARE_FORM_ERROR, 'SYSTEM_MESSAGE_SHARE_FORM_ERROR'),
  errorBanner(keys.SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR, 'SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR'),
  errorBanner(keys.SYSTEM_MESSAGE_START_CARE_PLAN_ERROR, 'SYSTEM_MESSAGE_START_CARE_PLAN_ERROR'),
  errorBanner(
    keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR,
    'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR',
  ),
  errorBanner(
    keys.SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION,
    'SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION',
  ),
  {
    messageKey: keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS,
    text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
    text: 'SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_INVITATION_RESENT_SUCCESS,
    text: 'SYSTEM_MESSAGE_INVITATION_RESENT',
    dismissable: true,
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_INVITATION_RESENT_ERROR,
    text: 'GENERIC_ERROR_TRY_AGAIN',
    look: 'error',
    dismissable: true,
  },
]

/** How actions in this conversation ended, and whether a new patient can read it yet. */
export function PatientChatBanners({contact}: {contact: Contact}) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  // Returns nothing: what it raises goes to the store and has its text and look among the items
  // below.
  useNewcomerBanner(contact)
  const {id, firstName, lastName} = contact
  // Stands in for names that the contact lacks.
  const name = formatNameOrNumber(contact, translate)

  // Changes nothing; it shows an explanation with a single button.
  const explainReminders = () =>
    alertService(
      {
        title: translate('MEETING_INFORMATION_POPUP_TITLE'),
        message: translate('MEETING_INFORMATION_POPUP_MESSAGE'),
        buttons: [{text: translate('GENERIC_OK')}],
      },
      dispatch,
    )

  // A contact with firstName "ida" and lastName "ek" gives "ida" as firstName and "Ida Ek" as
  // username. Where either comes out empty, name takes its place, so no text is left with a gap.
  return (
    <Banners
      individualId={id}
      facts={{firstName: firstName || name, username: nameToTitleCase(firstName, lastName) || name}}
      items={[
        {
          messageKey: keys.SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN,
          text: 'PATIENT_CHAT_NEVER_LOGGED_IN_MESSAGE_AAPPAA',
          look: 'warning',
          stays: true,
          dismissable: true,
          // A failed attempt leaves this notice up next to the error, so the link can be pressed
          // again.
          onPressLink: () => resendInvitation(dispatch, translate, organizationId, contact),
        },
        {
          messageKey: keys.SYSTEM_MESSAGE_APPOINTMENT_SCHEDULED_FOR_PATIENT,
          text: 'PATIENT_CHAT_INVITED_TO_APPOINTMENT_AAPPAA',
          look: 'warning',
          stays: true,
          onPressLink: explainReminders,
        },
        {
          messageKey: keys.SYSTEM_MESSAGE_PATIENT_LOGGED_IN,
          text: 'PATIENT_CHAT_LOGGED_IN_MESSAGE',
          stays: true,
          dismissable: true,
        },
        ...outcomes,
      ]}
    />
  )
}

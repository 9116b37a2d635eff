/*
 * Gathers in one hook what the patient's details show and do: plans, tags, assigned people and the
 * handlers for presses. Actions that remove or export go from a question through run to attempt,
 * while copying, calling and writing go to attempt without a question. Outcomes are stored as
 * system messages, mostly tied to this patient, so they don't depend on the component that started
 * the action.
 */
import {Linking} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import type {CarePlan} from '@/api-clients/scheduling'
import {removeCarePlan} from '@/backend/care/care-plans'
import {deactivate} from '@/backend/contacts/individuals'
import {exportConversationToPDF} from '@/backend/export/export-conversation'
import {askConsent, type Question} from '@/components/overlays/ask-consent'
import {useActionSheet} from '@/components/overlays/useActionSheet'
import {useAttempt} from '@/components/overlays/useAttempt'
import type {useBusy} from '@/core/async/useBusy'
import {isWeb} from '@/core/device/platform'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {
  SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR,
  SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS,
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS,
  SYSTEM_MESSAGE_EMAIL_ADDRESS_COPIED,
  SYSTEM_MESSAGE_NIN_COPIED,
  SYSTEM_MESSAGE_PATIENT_INFO_ERROR,
  SYSTEM_MESSAGE_PHONE_NUMBER_COPIED,
} from '@/core/settings/system-message-keys'
import {formatOrganizationName} from '@/core/text/organization-name'
import {formatToFullName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {openContactList} from '@/navigation/open-tab'
import {
  REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES,
  REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS,
} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import {selectRepresentatives} from '@/state/representatives'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {aboutPatient, type Facts, showSystemMessage} from '@/state/system-message'
import {usePlans} from './usePlans'
import {useTags} from './useTags'

export interface Props {
  contact: Contact
  navigation: Navigation
  /** Covers the screen meanwhile. */
  run: ReturnType<typeof useBusy>[1]
}

export const usePatientDetails = ({contact, navigation, run}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const showActionSheet = useActionSheet()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const organization = useSelector(selectOrganization)
  const colleagues = useSelector(selectRepresentatives)
  const {id: individualId, firstName, lastName, phoneNumber, nin = '', email = ''} = contact
  const patient = {organizationId, individualId}
  const attempt = useAttempt(individualId)

  // The key is made from the message and this patient's id, so an outcome that comes late is still
  // told of the right person.
  const tell = (message: string, facts?: Facts) =>
    dispatch(showSystemMessage(aboutPatient(message, individualId), facts))

  // The success is told only once the clipboard has taken the text. If writing fails, tell is
  // skipped and attempt gets the error under the general key.
  const copy = (text: string, message: string) =>
    attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, async () => {
      await writeToClipboard(text)
      tell(message)
    })

  /** The browser copies at once; phones offer to call or write, too. */
  const offer = (text: string, message: string, options: string[], link: string) => {
    // In a browser the options and the link go unused.
    if (isWeb) return copy(text, message)
    // The handler goes by position: 0 must copy and 1 must open the link. Cancel is added last, so
    // with two options it is index 2 and does nothing. A third option would need a branch of its
    // own.
    showActionSheet({options: [...options, translate('GENERIC_CANCEL')]}, index => {
      if (index === 0) copy(text, message)
      // Opening a link can be rejected, for instance on a device with no app for calls, so this
      // goes through attempt as well.
      if (index === 1) attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, () => Linking.openURL(link))
    })
  }

  // Adds the cancel text that the questions share, which is why the type leaves it out of what
  // callers give.
  const ask = (prompt: Omit<Question, 'cancelText'>) =>
    askConsent({...prompt, cancelText: translate('GENERIC_CANCEL')}, dispatch)

  const workspace = {workspaceName: formatOrganizationName(organization.name, translate)}
  const fullName = formatToFullName(firstName, lastName, translate('GENERIC_CONTACT'))

  // The current contact's id is read from the store when the export asks for it, not when the
  // button is pressed, so a change of contact during the export can be noticed.
  const exportConversation = () =>
    attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, () =>
      exportConversationToPDF(
        organizationId,
        {contact, organization},
        () => selectCurrentContact(currentState())?.id,
      ),
    )

  // The name is passed in along with the id because both outcomes mention it, and the success is
  // told after the plan is removed.
  const remove = (id: string, name: string) => {
    const removing = async () => {
      await removeCarePlan(dispatch, id)
      tell(SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS, {name})
    }
    return attempt(SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR, removing, {name})
  }

  // The order counts: first the deactivation, then the check that this screen still has the focus,
  // then the contact list and the message. If the user has gone elsewhere, it ends after the
  // deactivation. The success is not tied to the patient, unlike the others, since the user is on
  // the contact list by then.
  const deactivatePatient = () =>
    attempt(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR, async () => {
      await deactivate(dispatch, {organizationId, individualId})
      if (!navigation.isFocused()) return
      openContactList(navigation)
      dispatch(
        showSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS, {fullName, ...workspace}),
      )
    })

  // The plans and tags are spread first, so a name returned by either of them gives way to an
  // entry of the same name below.
  return {
    ...usePlans(patient),
    ...useTags(patient, contact.tags),
    workspace,
    // The conversation knows no more than their names.
    representatives: (contact.assignedReps ?? []).map(
      assigned => colleagues.find(({id}) => id === assigned.id) ?? (assigned as Contact),
    ),
    onCopyNin: () => copy(nin, SYSTEM_MESSAGE_NIN_COPIED),
    // The link keeps only digits and plus signs, while the copied text stays as written: '+00 (12)
    // 34-56' is copied like that but opens as 'tel:+00123456'.
    onPhoneNumberPressed: () =>
      offer(
        phoneNumber,
        SYSTEM_MESSAGE_PHONE_NUMBER_COPIED,
        [
          translate('CONTACT_INFO_COPY_PHONE_NUMBER_OPTION'),
          translate('CONTACT_INFO_CALL_PHONE_NUMBER_OPTION', {phoneNumber}),
        ],
        `tel:${phoneNumber.replace(/[^+\d]/g, '')}`,
      ),
    // Encoding keeps special characters part of the address: a question mark becomes %3F, so it
    // can't start the part of a mailto link that holds subject and body.
    onEmailAddressPressed: () =>
      offer(
        email,
        SYSTEM_MESSAGE_EMAIL_ADDRESS_COPIED,
        [
          translate('CONTACT_INFO_COPY_EMAIL_ADDRESS_OPTION'),
          translate('CONTACT_INFO_CALL_EMAIL_ADDRESS_OPTION', {email}),
        ],
        `mailto:${encodeURIComponent(email)}`,
      ),
    assignRepresentatives: () =>
      navigation.navigate(REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES),
    // Only the id travels with the navigation, so the screen that opens has to find the message by
    // it.
    onEditScheduledMessage: (scheduleId: string) =>
      navigation.navigate(REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS, {scheduleId}),
    onExportConversation: () =>
      ask({
        title: translate('EXPORT_PDF_CONVERSATION_TITLE'),
        message: translate('EXPORT_PDF_CONVERSATION_MESSAGE_ALERT', {fullName}),
        confirmText: translate('GENERIC_EXPORT'),
        onConfirm: () => run(exportConversation),
      }),
    onRemoveCarePlan: (plan: CarePlan) => {
      // An empty title falls back to the general word too, which ?? would not do. The same name
      // then serves the question and the message about the outcome.
      const name = plan.title || translate('GENERIC_CARE_PLAN')
      ask({
        title: translate('CARE_PLAN_CONSENT_REMOVE_TITLE', {name}),
        message: translate('CARE_PLAN_CONSENT_REMOVE_MESSAGE_ALERT', {
          carePlan: name,
          contact: fullName,
        }),
        confirmText: translate('GENERIC_DELETE'),
        isDestructive: true,
        // Both values are fixed when the question is asked, so the plan that is removed is the one
        // the user was asked about.
        onConfirm: () => run(() => remove(plan.id, name)),
      })
    },
    onDeactivateUser: () =>
      ask({
        title: translate('DEACTIVATE_USER_TITLE'),
        message: translate('DEACTIVATE_USER_CONSENT_MESSAGE', {fullName, ...workspace}),
        confirmText: translate('GENERIC_DELETE'),
        isDestructive: true,
        // The work starts only after the confirmation, and run covers the screen until it has
        // ended.
        onConfirm: () => run(deactivatePatient),
      }),
  }
}

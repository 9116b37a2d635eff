/*
 * Screen for the message to invited patients, be it for a chat or for an appointment. The variant
 * of the route picks one of two wrappers. Each looks up its own form, shows nothing without one,
 * and hands Message a phone number and a `makePage` that knows whom or what the page is for.
 * Message passes all of it to useInviteMessage and draws the form from what comes back.
 */
import {StyleSheet} from 'react-native'
import {useSelector} from 'react-redux'

import {
  createMultiPatientInviteWebPage,
  getInvitationToChatWebPageUrl,
} from '@/backend/contacts/patient-invitations'
import {type Appointment, findParticipants} from '@/backend/meetings/appointment'
import {Button} from '@/components/controls/Button'
import {FormattedText} from '@/components/FormattedText'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {useLeaveOutOfTurn, useStep} from '@/components/useStep'
import {isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR} from '@/core/settings/system-message-keys'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectContacts} from '@/state/contacts'
import {useChatInvitation} from './useChatInvitation'
import {type Invitation, type InviteMessageProps, useInviteMessage} from './useInviteMessage'

type Props = ScreenProps<typeof REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE>

/** Here a professional writes what invited patients read first. */
export function InviteMessage(props: Props) {
  // A missing or unknown variant goes to ToChat as well. The two are components of their own
  // because they call different hooks, and hooks must run in the same order at each render.
  const isToAppointment = props.route.params?.variant === 'appointment'
  return isToAppointment ? <ToAppointment {...props} /> : <ToChat {...props} />
}

function ToChat({navigation, route}: Props) {
  const {invitee, form} = useChatInvitation(navigation)
  // As everything but 'appointment' ends up here, an unknown variant has to be caught too, not
  // just a missing invitee. The call stands above the early return, since no hook may follow one.
  useLeaveOutOfTurn(!invitee || route.params?.variant !== 'chat', 'InviteMessage')
  if (!invitee) return null
  return (
    <Message
      {...{navigation, form}}
      variant="chat"
      phoneNumber={invitee.phoneNumber}
      makePage={message => getInvitationToChatWebPageUrl(invitee, message)}
    />
  )
}

/** The text belongs to the new appointment, whose form lies beneath. */
function ToAppointment({navigation}: Props) {
  const form = useStep<Appointment>({
    what: 'appointment',
    screenName: 'InviteMessage',
    // An appointment without `isAgreed` counts as not agreed, so it isn't this step's turn yet.
    isNext: ({isAgreed = false}) => isAgreed,
  })
  const contacts = useSelector(selectContacts)
  if (!form) return null
  const appointment = form.words
  const people = findParticipants(appointment, contacts)
  // Only a single participant has a number to pass on: one with '+461' gives '+461', while two,
  // none, or one without a number give an empty string.
  return (
    <Message
      {...{navigation, form}}
      variant="appointment"
      phoneNumber={(people.length === 1 && people[0]?.phoneNumber) || ''}
      makePage={message => createMultiPatientInviteWebPage(appointment, message)}
    />
  )
}

/**
 * The form that both kinds share. While `loading` is set, the modal shows and the text field is
 * locked, so the message can't change in the meantime.
 */
function Message<Words extends Invitation>(props: InviteMessageProps<Words>) {
  const {translate, phoneNumber, message, loading, ...form} = useInviteMessage(props)
  const {PrimaryColor} = useTheme()
  // This is the formatted number and no name; `fullName` is merely the key under which the title's
  // translation takes it.
  const fullName = formatPhoneNumber(phoneNumber)

  return (
    <FormView>
      <FormView.Header
        title={translate('SCREEN_CUSTOM_INVITE_MESSAGE_HEADER')}
        onBack={() => safelyGoBack(props.navigation)}
      />
      <Banners items={[errorBanner(SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR)]} />
      <LoadingModal loading={loading} />
      <FormView.ContentWithAction
        action={
          <Button
            text={translate('SCREEN_CUSTOM_INVITE_MESSAGE_BUTTON_NEXT')}
            buttonStyle="primary-color"
            size="large"
            wideButton
            disabled={!form.enableNext}
            onPress={form.handleNextClick}
          />
        }
      >
        <FormView.Title>
          <FormattedText
            text={translate('SCREEN_CUSTOM_INVITE_MESSAGE_TITLE', {fullName})}
            formatMap={{marked: {style: {color: readableOnWhite(PrimaryColor)}}}}
          />
        </FormView.Title>
        <FormView.Description>
          {translate('SCREEN_CUSTOM_INVITE_MESSAGE_SUBTITLE')}
        </FormView.Description>
        <FormView.TextInput
          multiline
          label={translate('SCREEN_CUSTOM_INVITE_MESSAGE_INPUT_LABEL')}
          placeholder={translate('ADD_POST_BODY_TEXT_INPUT_PLACEHOLDER')}
          value={message}
          onChangeText={form.handleMessageChange}
          editable={!loading}
          textInputStyle={styles.message}
        />
      </FormView.ContentWithAction>
    </FormView>
  )
}

/**
 * Minimum heights only, with more room on the web.
 */
const styles = StyleSheet.create({message: {minHeight: isWeb ? 160 : 92}})

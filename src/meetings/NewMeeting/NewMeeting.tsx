/*
 * Draws the form for planning an appointment or, in a phone's browser, a notice in its place.
 * useNewMeeting owns the values and the rules; the form hands its values to the fields and their
 * changes back to it. The hook's singleParticipantInviteMode switches both the title and the
 * picker, so that a form opened for one person names them by number and offers no choice of
 * others.
 */
import {StyleSheet, View} from 'react-native'
import {FormattedText} from '@/components/FormattedText'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SafeAreaFoot} from '@/components/safe-area'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_NEW_MEETING_ERROR} from '@/core/settings/system-message-keys'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {LightGrey2} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {NoMeetingsHere} from '../NoMeetingsHere'
import {MeetingDurationInput} from './MeetingDurationInput'
import {type Props, useNewMeeting} from './useNewMeeting'

/**
 * The form is a component of its own so that useNewMeeting, with its timer and its effects, does
 * not run at all where only the notice is shown.
 */
export function NewMeeting(props: Props) {
  const translate = useTranslate()
  if (!isMobileWeb) return <NewMeetingForm {...props} />
  return (
    <FormView>
      <FormView.Header
        title={translate('NEW_MEETING_HEADER_TITLE')}
        onBack={() => safelyGoBack(props.navigation)}
      />
      <NoMeetingsHere />
    </FormView>
  )
}

function NewMeetingForm(props: Props) {
  const {isLoading, canSubmit, onSubmit, onBack, ...meeting} = useNewMeeting(props)
  const translate = useTranslate()
  // Made once and placed in one of two spots: on the web it scrolls along as the last item of the
  // content, elsewhere it stays in view in a bar below.
  const next = (
    <FormView.SubmitButton
      title={translate('GENERIC_NEXT')}
      disabled={!canSubmit}
      onSubmit={onSubmit}
    />
  )

  // keyboardShouldPersistTaps lets a tap reach a button or field while the keyboard is open;
  // without it the first tap would just close the keyboard.
  return (
    <FormView>
      <LoadingModal loading={isLoading} />
      <FormView.Header title={translate('NEW_MEETING_HEADER_TITLE')} onBack={onBack} />
      <Banners
        items={[errorBanner(SYSTEM_MESSAGE_NEW_MEETING_ERROR, 'NEW_MEETING_GENERIC_ERROR')]}
      />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>
          {meeting.singleParticipantInviteMode ? (
            <PersonalTitle phoneNumber={meeting.phoneNumber} />
          ) : (
            translate('NEW_MEETING_SCREEN_TITLE')
          )}
        </FormView.Title>
        {!meeting.singleParticipantInviteMode && (
          <FormView.GenericPicker
            label={translate('NEW_MEETING_PARTICIPANTS_LABEL')}
            placeholder={translate('NEW_MEETING_PARTICIPANTS_PLACEHOLDER')}
            value={meeting.participants}
            onPress={meeting.onParticipantsPress}
          />
        )}
        <FormView.TextInput
          label={translate('NEW_MEETING_TITLE_LABEL')}
          placeholder={translate('NEW_MEETING_TITLE_PLACEHOLDER2')}
          value={meeting.title}
          onChangeText={meeting.onTitleChange}
          editable={!isLoading}
        />
        <FormView.DateInput
          label={translate('NEW_MEETING_START_TIME_LABEL')}
          mode="datetime"
          onlyFutureDates
          value={meeting.startTime}
          onChangeDate={meeting.onStartTimeChange}
        />
        <MeetingDurationInput minutes={meeting.duration} onChange={meeting.onDurationChange} />
        {isWeb && next}
      </FormView.ScrollContent>
      {!isWeb && (
        <View style={styles.bar}>
          {next}
          <SafeAreaFoot room={10} />
        </View>
      )}
    </FormView>
  )
}

/**
 * The number may be missing, since the hook reads it from the first participant it finds; the
 * empty default gives formatPhoneNumber a text even then.
 */
const PersonalTitle = ({phoneNumber = ''}: {phoneNumber?: string}) => {
  const {PrimaryColor} = useTheme()
  return (
    <FormattedText
      text={useTranslate()('APPOINTMENT_INVITE_MEETING_DETAILS_TITLE', {
        fullName: formatPhoneNumber(phoneNumber),
      })}
      formatMap={{marked: {style: {color: readableOnWhite(PrimaryColor)}}}}
    />
  )
}

const styles = StyleSheet.create({
  bar: {borderTopWidth: 1, borderTopColor: LightGrey2},
})

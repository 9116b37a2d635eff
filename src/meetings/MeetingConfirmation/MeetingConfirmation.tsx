/*
 * Asks a patient to accept an appointment or to have it moved. The hook supplies the meeting, the
 * loading state and the function that both buttons call, and this component passes back the very
 * meeting it shows. Without a meeting it draws nothing, while the hook takes the patient home.
 */
import {StyleSheet, View} from 'react-native'

import invitation from '@/_assets/images/appointment-invitation.svg'
import {Button} from '@/components/controls/Button'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Picture} from '@/components/pictures/Picture'
import {SafeAreaFoot} from '@/components/safe-area'
import {formatToFullName} from '@/core/text/person-names'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {MeetingCard} from './MeetingCard'
import {useMeetingConfirmation} from './useMeetingConfirmation'

/** A new patient says whether the first appointment suits, before seeing anything else. */
export function MeetingConfirmation({navigation}: ScreenProps) {
  const {meeting, isLoading, answer} = useMeetingConfirmation(navigation)
  const translate = useTranslate()
  // Stands below the hooks, since React needs them called in the same order on every drawing.
  if (!meeting) return null

  // The owner may be missing, and the formatter then gets two undefined names.
  const organizer = formatToFullName(meeting.owner?.firstName, meeting.owner?.lastName)
  return (
    <FormView>
      <LoadingModal loading={isLoading} />
      <FormView.Header title={translate('FORCE_PATIENT_MEETING_CONFIRMATION_HEADER_TITLE')} />
      <FormView.ScrollContent>
        <FormView.Title>
          {translate('FORCE_PATIENT_MEETING_CONFIRMATION_TITLE', {name: organizer})}
        </FormView.Title>
        <Picture source={invitation} style={styles.picture} />
        <MeetingCard meeting={meeting} organizer={organizer} />
        {/* Below what they answer: nobody gets to them past it. */}
        <View style={styles.buttons}>
          <Button
            text={translate('FORCE_PATIENT_MEETING_CONFIRMATION_ATTEND_BUTTON')}
            buttonStyle="primary-color"
            wideButton
            onPress={() => answer('accept', meeting)}
          />
          <Button
            text={translate('FORCE_PATIENT_MEETING_CONFIRMATION_RESCHEDULE_BUTTON')}
            buttonStyle="secondary-white"
            wideButton
            onPress={() => answer('reschedule', meeting)}
          />
        </View>
      </FormView.ScrollContent>
      <SafeAreaFoot />
    </FormView>
  )
}

/**
 * The picture starts from a height of 0 and grows into the free space up to 200, so the texts and
 * buttons get their room first. The automatic margin above the buttons takes what is then left and
 * holds them at the bottom.
 */
const styles = StyleSheet.create({
  // Gives way on a small screen: when the appointment is must be seen without scrolling.
  picture: {
    alignSelf: 'center',
    flexGrow: 1,
    width: 280,
    height: 0,
    maxHeight: 200,
    marginVertical: 16,
  },
  buttons: {
    gap: 12,
    marginTop: 'auto',
    paddingTop: 24,
    paddingHorizontal: SideMargin,
  },
})

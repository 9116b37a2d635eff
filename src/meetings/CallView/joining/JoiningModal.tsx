/*
 * Draws the dark screen between opening a call's link and getting in. `useJoiningModal` does the
 * work and this turns its state into a spinner, a line with the start time, banners and the
 * question for a name. What people answer goes back through the callbacks in `namePrompt`, on
 * which the joining waits. The hook also gives the ref through which it later starts the bot
 * check.
 */
import X from 'lucide-react-native/icons/x'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {Spinner} from '@/components/loading/Spinner'
import {Recaptcha} from '@/components/recaptcha/Recaptcha'
import {meetingHostname, videoRecaptchaSiteKey} from '@/core/settings/environment'
import {DATE_FORMAT_HOURS_MINUTES, formatDate} from '@/core/text/dates'
import {DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {CallStatus} from '../CallStatus'
import {CornerTop} from '../call-measures'
import {InputPrompt} from './InputPrompt'
import {JoiningBanners} from './JoiningBanners'
import {type JoiningProps, useJoiningModal} from './useJoiningModal'

export const WAIT_FOR_APPROVAL_MESSAGE_TEST_ID = 'wait-for-approval-message'

/** What people see until the host lets them into the call. */
export function JoiningModal(props: JoiningProps) {
  // Mounting this screen is what starts the joining: the hook does it in an effect, so there is no
  // button for it.
  const {status, publicMeetingDetails, namePrompt, recaptchaEnabled, showRecaptcha, onClose} =
    useJoiningModal(props)
  const translate = useTranslate()

  // The start time needs both the status `waiting` and the details, which load separately, so it
  // can come later than the spinner. At `over` the spinner goes and the screen stays for the
  // banner. Cancelling the prompt answers without a name, which ends the joining.
  return (
    <View dataSet={{ground: 'dark'}} style={styles.screen}>
      <Touchable aria-label={translate('GENERIC_CLOSE')} onPress={onClose} style={styles.close}>
        <Icon of={X} color={DravonelWhite} />
      </Touchable>
      <JoiningBanners meeting={publicMeetingDetails} />
      <View style={styles.middle}>
        {status !== 'over' && (
          <View role="progressbar" aria-label={translate('LOADING')}>
            <Spinner size="large" color={DravonelWhite} />
          </View>
        )}
        {status === 'waiting' && publicMeetingDetails && (
          <CallStatus
            testID={WAIT_FOR_APPROVAL_MESSAGE_TEST_ID}
            text={translate('JOINING_MODAL_APPOINTMENT_STARTS_LABEL', {
              startTime: formatDate(publicMeetingDetails.startDateTime, DATE_FORMAT_HOURS_MINUTES),
            })}
          />
        )}
      </View>
      <InputPrompt
        visible={Boolean(namePrompt)}
        title={translate('JOINING_MODAL_ENTER_YOUR_NAME_TITLE')}
        okText={translate('GENERIC_OK')}
        cancelText={translate('GENERIC_CANCEL')}
        defaultValue={namePrompt?.defaultName}
        onSubmit={name => namePrompt?.answer(name)}
        onCancel={() => namePrompt?.answer()}
      />
      {recaptchaEnabled && (
        <Recaptcha
          siteKey={videoRecaptchaSiteKey()}
          host={meetingHostname()}
          showRef={showRecaptcha}
        />
      )}
    </View>
  )
}

/**
 * The close button takes its place in the column instead of floating above it. With a `CornerTop`
 * of 32 it needs 28 + 44 + 10 = 82 of the height before `middle` gets what is left.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DarkBlue},
  close: {
    alignSelf: 'flex-end',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: CornerTop - 4,
    marginRight: 10,
    marginBottom: 10,
  },
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 32},
})

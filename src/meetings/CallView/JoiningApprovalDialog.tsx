import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import type {MeetingJoiningRequester} from '@/api-clients/meetings/JoiningRequestApi'
import {DialogBox} from '@/components/overlays/DialogBox'
import {isWeb} from '@/core/device/platform'
import {NoOutlineInWeb} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {useIsWide} from '@/navigation/useIsWide'
import {ButtonsTop} from './call-measures'

export const DENY_BUTTON_TEST_ID = 'deny-button-test-id'
export const ALLOW_BUTTON_TEST_ID = 'admit-button-test-id'

interface Props {
  /** Nobody waits without one. */
  joiningRequester?: MeetingJoiningRequester
  onDeny: () => void
  onAllow: () => void
}

/** Asks the host whether somebody may join. It lies in the call, whose buttons stay free, and only an answer closes it. */
export function JoiningApprovalDialog({joiningRequester, onDeny, onAllow}: Props) {
  const translate = useTranslate()
  const isWide = useIsWide()
  const place = useRef<View>(null)

  /** The focus stays here, where the next question comes, and not on a button that a second Enter would press. */
  const answer = (send: () => void) => () => {
    if (isWeb) place.current?.focus()
    send()
  }

  return (
    // Always there: screen readers announce what is put into such a region, not the region itself.
    <View ref={place} tabIndex={-1} aria-live="polite" style={styles.place}>
      {joiningRequester && (
        <DialogBox
          title={translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_TITLE', {
            name: joiningRequester.name ?? '',
          })}
          message={translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_DESCRIPTION')}
          wideButtons={!isWide}
          buttons={[
            {
              text: translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_DENY_LABEL'),
              style: 'cancel',
              testID: DENY_BUTTON_TEST_ID,
              onPress: answer(onDeny),
            },
            {
              text: translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_ALLOW_LABEL'),
              testID: ALLOW_BUTTON_TEST_ID,
              onPress: answer(onAllow),
            },
          ]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: ButtonsTop + 16,
    alignItems: 'center',
    zIndex: 1,
    pointerEvents: 'box-none',
    ...NoOutlineInWeb,
  },
})

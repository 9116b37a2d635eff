import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import type {MeetingJoiningRequester} from '@/api-clients/meetings'
import {DialogBox} from '@/components/overlays/DialogBox'
import {Overlay} from '@/components/overlays/Overlay'
import {noOps} from '@/core/async/do-nothing'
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

/** Asks the host whether somebody may join. Only an answer closes it. */
export function JoiningApprovalDialog({joiningRequester, onDeny, onAllow}: Props) {
  const translate = useTranslate()
  const isWide = useIsWide()

  // The name stays readable while the dialog slides out.
  const last = useRef(joiningRequester)
  if (joiningRequester) last.current = joiningRequester
  const title = translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_TITLE', {
    name: last.current?.name ?? '',
  })

  return (
    <Overlay
      visible={Boolean(joiningRequester)}
      ground="rgba(0, 0, 0, 0.1)"
      label={title}
      onRequestClose={noOps}
    >
      <View style={styles.place}>
        <DialogBox
          title={title}
          focusesTitle
          message={translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_DESCRIPTION')}
          wideButtons={!isWide}
          buttons={[
            {
              text: translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_DENY_LABEL'),
              style: 'cancel',
              testID: DENY_BUTTON_TEST_ID,
              onPress: onDeny,
            },
            {
              text: translate('SCHEDULED_MEETINGS_JOINING_APPROVAL_DIALOG_ALLOW_LABEL'),
              testID: ALLOW_BUTTON_TEST_ID,
              onPress: onAllow,
            },
          ]}
        />
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  place: {flex: 1, justifyContent: 'flex-end', alignItems: 'center', marginBottom: ButtonsTop + 16},
})

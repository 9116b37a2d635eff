import {StyleSheet, View} from 'react-native'

import {SystemMessage} from '@/components/overlays/SystemMessage'
import {SensitiveText} from '@/components/SensitiveText'
import {
  SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR,
  SYSTEM_MESSAGE_APPROVE_MEETING_FULL,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT,
} from '@/core/settings/system-message-keys'
import {BlackOpacity50, DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {CornerTop} from './call-measures'

/** Below the buttons in the corners, so that none is covered. */
const top = CornerTop + 60

/** What a call has to tell. */
export function CallBanners({isReconnecting}: {isReconnecting: boolean}) {
  const translate = useTranslate()
  return (
    <>
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_APPROVE_MEETING_FULL}
        message={translate('SYSTEM_MESSAGE_SCHEDULED_MEETINGS_APPROVE_MEETING_FULL')}
        customHeaderTop={top}
        error
      />
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR}
        message={translate('SCHEDULED_MEETINGS_APPROVE_GENERIC_ERROR')}
        customHeaderTop={top}
        error
      />
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT}
        message={translate('SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED')}
        customHeaderTop={top}
      />
      <View aria-live="polite" style={styles.place}>
        {isReconnecting && (
          <SensitiveText style={styles.note}>{translate('VIDEO_CALL_RECONNECTING')}</SensitiveText>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: CornerTop,
    left: 80,
    right: 80,
    zIndex: 1,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  note: {
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: BlackOpacity50,
    fontFamily: 'opensans-semibold',
    fontSize: 15,
    lineHeight: 20,
    color: DravonelWhite,
  },
})

/*
 * Lays two kinds of messages over a call: banners for system messages, and a note while the
 * connection is being restored. The banners are found by their message keys, while the note
 * depends on isReconnecting, which the parent decides.
 */
import {StyleSheet, View} from 'react-native'

import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {
  SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR,
  SYSTEM_MESSAGE_APPROVE_MEETING_FULL,
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT,
} from '@/core/settings/system-message-keys'
import {BlackOpacity50, DravonelWhite} from '@/core/theme/colors'
import {HeaderZIndex} from '@/core/theme/sizes'
import {LabelText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {CornerTop} from './call-measures'

/**
 * Each entry ties a message key to the text shown for it. A message that a call should show needs
 * its key in this list.
 */
const banners: Banner[] = [
  errorBanner(
    SYSTEM_MESSAGE_APPROVE_MEETING_FULL,
    'SYSTEM_MESSAGE_SCHEDULED_MEETINGS_APPROVE_MEETING_FULL',
  ),
  errorBanner(SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR, 'SCHEDULED_MEETINGS_APPROVE_GENERIC_ERROR'),
  errorBanner(SYSTEM_MESSAGE_COPY_ERROR),
  {
    messageKey: SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED_PATIENT,
    text: 'SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED',
  },
]

/** What a call has to tell. */
export function CallBanners({isReconnecting}: {isReconnecting: boolean}) {
  // The view with aria-live stays in place even when empty, because screen readers announce text
  // that changes inside a region they already know. Rendered together with its text, the note
  // could go unread.
  const translate = useTranslate()
  return (
    <>
      <View style={styles.banners}>
        <Banners items={banners} />
      </View>
      <View aria-live="polite" style={styles.place}>
        {isReconnecting && (
          <SensitiveText style={styles.note}>{translate('VIDEO_CALL_RECONNECTING')}</SensitiveText>
        )}
      </View>
    </>
  )
}

/**
 * The note's place is 48 high from CornerTop, and the banners begin at CornerTop + 60, so 12
 * remain between them and both can show at once. The 80 at either side keeps the note clear of the
 * corner buttons, and it takes no presses.
 */
const styles = StyleSheet.create({
  /** Over the pictures, below the buttons in the corners, so that none is covered. */
  banners: {position: 'absolute', top: CornerTop + 60, left: 0, right: 0, zIndex: HeaderZIndex},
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
    ...LabelText,
    color: DravonelWhite,
  },
})

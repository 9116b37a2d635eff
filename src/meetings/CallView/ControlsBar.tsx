/*
 * Lays the camera, microphone, settings and end buttons in a row that wraps over a fading ground.
 * It keeps no state: the two flags choose icon, look and pressed state, and presses go straight to
 * the callbacks. The settings button is there only with onOpenSettings. The live region for the
 * microphone note stays mounted above its button even when empty, so a note that comes later is
 * announced.
 */
import Mic from 'lucide-react-native/icons/mic'
import MicOff from 'lucide-react-native/icons/mic-off'
import PhoneOff from 'lucide-react-native/icons/phone-off'
import Settings from 'lucide-react-native/icons/settings'
import Video from 'lucide-react-native/icons/video'
import VideoOff from 'lucide-react-native/icons/video-off'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {ButtonsBottom, FadeUp} from './call-measures'
import {RoundButton} from './RoundButton'

interface Props {
  isMicrophoneActive: boolean
  isVideoActive: boolean
  /** Why the others hear nothing. */
  microphoneNote?: string
  /** A name stands just above the buttons. */
  isBelowName: boolean
  /**
   * Called by each press, whether the microphone is on or off, so the receiver has to work out
   * which way to switch. The same holds for onVideoOff.
   */
  onMute: () => void
  onVideoOff: () => void
  onEnd: () => void
  /** Where devices can be chosen. */
  onOpenSettings?: () => void
}

/** Over the lower edge of the call. */
export function ControlsBar({
  isMicrophoneActive,
  isVideoActive,
  microphoneNote,
  isBelowName,
  onMute,
  onVideoOff,
  onEnd,
  onOpenSettings,
}: Props) {
  const translate = useTranslate()
  // The button stands in the window's middle, or further left.
  const noteRoom = {width: Math.min(240, useWindowDimensions().width / 2 + 20)}
  // With three buttons the microphone's left edge is at half the window less 28, so half plus 20
  // ends 8 short of the right edge: in a window of 360 the note starts at 152 and may be 200 wide,
  // up to 352. From 440 on the limit of 240 holds. The width has to be set, as the wrapper around
  // the button is only 56 wide.
  return (
    <View style={styles.bar}>
      <RoundButton
        icon={isVideoActive ? Video : VideoOff}
        look={isVideoActive ? 'outlined' : 'filled'}
        label={translate('GENERIC_CAMERA')}
        isPressed={isVideoActive}
        onPress={onVideoOff}
      />
      <View>
        <View
          aria-live="polite"
          style={[styles.noteRegion, noteRoom, isBelowName && styles.aboveName]}
        >
          {microphoneNote && (
            <View style={styles.note}>
              <SensitiveText style={styles.noteText}>{microphoneNote}</SensitiveText>
              <View style={styles.pointer} />
            </View>
          )}
        </View>
        <RoundButton
          icon={isMicrophoneActive ? Mic : MicOff}
          look={isMicrophoneActive ? 'outlined' : 'filled'}
          label={translate('GENERIC_MICROPHONE')}
          isPressed={isMicrophoneActive}
          onPress={onMute}
        />
      </View>
      {onOpenSettings && (
        <RoundButton
          icon={Settings}
          look="outlined"
          label={translate('SCHEDULED_MEETINGS_MODAL_SETTINGS_TITLE')}
          onPress={onOpenSettings}
        />
      )}
      <RoundButton
        icon={PhoneOff}
        look="red"
        label={translate('VIDEO_CALL_BUTTON_END')}
        onPress={onEnd}
      />
    </View>
  )
}

/**
 * The 56 in both bottom values is the height of RoundButton: the note begins 14 above the button,
 * or 50 above it to clear a name. The pointer, 12 wide at left 22, has its centre at 28, the
 * middle of the button. A change to the button's size must be carried over to all of these.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    // On a phone whose page is made larger, nobody shall look for the way out of the call.
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    rowGap: 8,
    paddingTop: 44,
    paddingBottom: ButtonsBottom,
    ...FadeUp,
    // The pictures beneath keep what lies between the buttons.
    pointerEvents: 'box-none',
  },
  noteRegion: {position: 'absolute', left: 0, bottom: 56 + 14, pointerEvents: 'none'},
  aboveName: {bottom: 56 + 50},
  note: {
    alignSelf: 'flex-start',
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: DravonelBlack,
  },
  noteText: {...NoteText, color: DravonelWhite},
  pointer: {
    position: 'absolute',
    left: 22,
    bottom: -5,
    width: 12,
    height: 12,
    borderRadius: 2,
    backgroundColor: DravonelBlack,
    transform: [{rotate: '45deg'}],
  },
})

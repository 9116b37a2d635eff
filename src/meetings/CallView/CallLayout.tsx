/*
 * Arranges a running call: a tile for each remote stream, one's own tile last, and over them
 * notes, banners, corner buttons and the bar of controls. The arrangement follows from the number
 * of tiles and the width of the screen. The streams, the connection and the settings come from the
 * parent, and presses go back through callbacks. Just the notes are state of this component; a
 * missing device adds one and is switched off in the controls as well.
 */
import Share2 from 'lucide-react-native/icons/share-2'
import SwitchCamera from 'lucide-react-native/icons/switch-camera'
import VideoOff from 'lucide-react-native/icons/video-off'
import {useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import type {OwnDevice, RemoteStream} from '@/backend/video/video-client'
import {Button} from '@/components/controls/Button'
import {Icon} from '@/components/controls/Icon'
import {Spinner} from '@/components/loading/Spinner'
import {isIphoneWithNotch, isMobileOrTabletWeb, isNative, isWeb} from '@/core/device/platform'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {useIsWide} from '@/navigation/useIsWide'
import {arrangeTiles} from './arrange-tiles'
import {CallBanners} from './CallBanners'
import {CallNotes, firstNotes} from './CallNotes'
import {CallTile} from './CallTile'
import {ControlsBar} from './ControlsBar'
import {ButtonsTop, CornerTop, FadeDown, NameTop} from './call-measures'
import {nameOfStream} from './name-of-stream'
import {RoundButton} from './RoundButton'
import {TileNote} from './TileNote'
import type {CallControls} from './useCallControls'
import type {ConnectionState} from './useVideoCallSession'
import {OtherPicture, OwnPicture} from './video/VideoSession'

interface Props {
  streams: RemoteStream[]
  connection: ConnectionState
  controls: CallControls
  /** Of the person in front of the screen. */
  chatDisplayName: string
  /** Not before there is something to share. */
  onShare?: () => void
  /**
   * Reaches the controls bar on the web alone; elsewhere the bar gets undefined instead.
   */
  onOpenSettings: () => void
  /**
   * Offered while nobody else is in the call and the connection has failed. Otherwise the empty
   * tile says that one is waiting for others.
   */
  onTryAgain: () => void
  onEnd: () => void
}

/** A running call: everybody's picture, and what can be done. */
export function CallLayout({
  streams,
  connection,
  controls,
  chatDisplayName,
  onShare,
  onOpenSettings,
  onTryAgain,
  onEnd,
}: Props) {
  const translate = useTranslate()
  const isWide = useIsWide()
  const {width} = useWindowDimensions()
  const [notes, setNotes] = useState(firstNotes)
  // Whether one sends sound and picture decides about the notes on one's own tile. On a narrow
  // screen with both off, the name is left out; with either one on, it is shown.
  const {publishAudio, publishVideo} = controls.settings

  const isAlone = streams.length === 0
  // Never below 2, since somebody alone still sees two tiles: the one for waiting and their own.
  // With 3 streams there are 4.
  const count = Math.max(2, streams.length + 1)
  // The function that tells which tiles lie under the buttons is taken out, so that the rest can
  // be spread over each tile as its size.
  const {isUnderButtons, ...size} = arrangeTiles(count, isWide)
  // One's own tile is drawn after all others, so its index is the last: 1 when alone, 3 beside
  // three streams.
  const isOwnUnderButtons = isUnderButtons(count - 1)

  // In a small tile the notes on both devices leave no room for it.
  const ownName = isWide || publishAudio || publishVideo ? chatDisplayName : ''
  // Shown in one place at a time: by the microphone while the camera is on, otherwise as a second
  // line below the note that the camera is off. Being undefined when sound is on, it is filtered
  // out there and leaves no empty line.
  const mutedNote = publishAudio ? undefined : translate('VIDEO_CALL_MUTED')

  const onMissing = (devices: OwnDevice[]) => {
    // The newly missing devices replace those noted before, while a note about the browser stays
    // until it is closed. Working from current keeps a note that was changed since the last render
    // from being lost.
    setNotes(current => [...devices, ...current.filter(note => note === 'browser')])
    controls.switchOff(devices)
  }

  // On a wide screen with two tiles the pictures move up by 4% of the width: at 1280 that is 51.2,
  // rounded to 51. A stream gets the note for a missing picture when hasVideo is exactly false, so
  // one that is still undefined gets none. Streams are keyed by streamId, so that the pictures of
  // the others stay mounted when somebody leaves.
  return (
    <View dataSet={{ground: 'dark'}} style={StyleSheet.absoluteFill}>
      <CallNotes
        notes={notes}
        onClose={closed => setNotes(notes.filter(note => note !== closed))}
      />
      <View style={styles.call}>
        <CallBanners
          // The pictures tell it themselves when they stand still.
          isReconnecting={connection === 'reconnecting' && !streams.some(({isFrozen}) => isFrozen)}
        />
        <View
          style={[
            styles.tiles,
            // The buttons below weigh more than those above. Part of a pixel would leave lines at the pictures' edges.
            isWide && count < 3 && {transform: [{translateY: -Math.round(0.04 * width)}]},
          ]}
        >
          {isAlone && (
            <CallTile {...size} isUnderButtons={isUnderButtons(0)}>
              {connection === 'failed' ? (
                <TileNote text={translate('SYSTEM_MESSAGE_VIDEO_CALL_NO_CONNECTION')}>
                  <Button
                    text={translate('SHARE_FORM_LOAD_ERROR_BUTTON')}
                    buttonStyle="primary-color"
                    size="medium"
                    onPress={onTryAgain}
                  />
                </TileNote>
              ) : (
                <TileNote
                  text={translate('SCHEDULED_MEETINGS_WAITING_FOR_OTHERS')}
                  icon={<Spinner size="large" color={DravonelWhite} />}
                />
              )}
            </CallTile>
          )}
          {streams.map((stream, index) => (
            <CallTile
              key={stream.streamId}
              {...size}
              isUnderButtons={isUnderButtons(index)}
              name={nameOfStream(stream)}
              readsName
            >
              <OtherPicture streamId={stream.streamId} />
              {stream.hasVideo === false && (
                <TileNote
                  icon={<Icon of={VideoOff} size={32} aria-hidden color={DravonelWhite} />}
                  ground="off"
                />
              )}
              <View style={styles.frozen}>
                {stream.isFrozen && (
                  <TileNote
                    text={translate('VIDEO_CALL_RECONNECTING')}
                    ground="frozen"
                    icon={<Spinner size="large" color={DravonelWhite} />}
                  />
                )}
              </View>
            </CallTile>
          ))}
          <CallTile key="own" {...size} isUnderButtons={isOwnUnderButtons} name={ownName}>
            <OwnPicture settings={controls.settings} onMissing={onMissing} />
            {!publishVideo && (
              <TileNote
                // In a small tile a note of its own for the microphone would lie on this one.
                text={[translate('VIDEO_CALL_CAMERA_OFF'), mutedNote].filter(Boolean).join('\n')}
                ground="off"
                roomBelow={isOwnUnderButtons ? (ownName ? NameTop : ButtonsTop) : 0}
              />
            )}
          </CallTile>
        </View>
        {isIphoneWithNotch() && <View style={styles.lid} />}
        {onShare && (
          <RoundButton
            icon={Share2}
            look="shaded"
            label={translate('MEETING_SHARE')}
            onPress={onShare}
            style={[styles.corner, {left: 16}]}
          />
        )}
        {(isNative || isMobileOrTabletWeb) && (
          <RoundButton
            icon={SwitchCamera}
            look="shaded"
            label={translate('VIDEO_CALL_SWITCH_CAMERA')}
            onPress={controls.onVideoSwitch}
            style={[styles.corner, {right: 16}]}
          />
        )}
        <ControlsBar
          isMicrophoneActive={publishAudio}
          isVideoActive={publishVideo}
          microphoneNote={publishVideo ? mutedNote : undefined}
          isBelowName={isOwnUnderButtons}
          onMute={controls.onMute}
          onVideoOff={controls.onVideoOff}
          onOpenSettings={isWeb ? onOpenSettings : undefined}
          onEnd={onEnd}
        />
      </View>
    </View>
  )
}

/**
 * The tiles fill the call and wrap into centred rows. The lid is drawn after them and before the
 * buttons, so it darkens the pictures but not the controls. Like the layer for frozen pictures, it
 * lets presses through.
 */
const styles = StyleSheet.create({
  call: {flex: 1},
  frozen: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
  tiles: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignContent: 'center',
  },
  lid: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 110,
    pointerEvents: 'none',
    ...FadeDown,
  },
  corner: {position: 'absolute', top: CornerTop},
})

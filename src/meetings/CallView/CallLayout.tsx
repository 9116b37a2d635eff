import Share2 from 'lucide-react-native/icons/share-2'
import SwitchCamera from 'lucide-react-native/icons/switch-camera'
import {useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import type {OwnDevice, RemoteStream} from '@/backend/video/video-client'
import {Button} from '@/components/controls/Button'
import {Spinner} from '@/components/loading/Spinner'
import {isIphoneWithNotch, isMobileOrTabletWeb, isNative, isWeb} from '@/core/device/platform'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {useIsWide} from '@/navigation/useIsWide'
import {arrangeTiles} from './arrange-tiles'
import {BrowserSupportedBanner} from './BrowserSupportedBanner'
import {CallBanners} from './CallBanners'
import {CallTile} from './CallTile'
import {ControlsBar} from './ControlsBar'
import {ButtonsTop, CornerTop, FadeDown} from './call-measures'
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
  onOpenSettings: () => void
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
  const [missing, setMissing] = useState<OwnDevice[]>([])
  const {publishAudio, publishVideo} = controls.settings

  const isAlone = streams.length === 0
  const count = Math.max(2, streams.length + 1)
  const {isUnderButtons, ...size} = arrangeTiles(count, isWide)
  const isOwnUnderButtons = isUnderButtons(count - 1)

  const onMissing = (devices: OwnDevice[]) => {
    setMissing(devices)
    controls.switchOff(devices)
  }

  return (
    <View dataSet={{ground: 'dark'}} style={StyleSheet.absoluteFill}>
      <CallBanners isReconnecting={connection === 'reconnecting'} />
      <BrowserSupportedBanner />
      <View
        style={[
          styles.tiles,
          // The buttons below weigh more than those above.
          isWide && count < 3 && {transform: [{translateY: -0.04 * width}]},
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
                spinner={<Spinner size="large" color={DravonelWhite} />}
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
          >
            <OtherPicture streamId={stream.streamId} />
          </CallTile>
        ))}
        <CallTile key="own" {...size} isUnderButtons={isOwnUnderButtons} name={chatDisplayName}>
          <OwnPicture settings={controls.settings} onMissing={onMissing} />
          {!publishVideo && (
            <TileNote
              text={translate(
                missing.includes('camera') ? 'VIDEO_CALL_CAMERA_MISSING' : 'VIDEO_CALL_CAMERA_OFF',
              )}
              isOff
              roomBelow={isOwnUnderButtons ? ButtonsTop : 0}
              // In a narrow window, why the microphone can't be used stands there as well.
              isAtTop={!isWide && missing.includes('microphone')}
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
        microphoneNote={
          publishAudio
            ? undefined
            : translate(
                missing.includes('microphone')
                  ? 'VIDEO_CALL_MICROPHONE_MISSING'
                  : 'VIDEO_CALL_MUTED',
              )
        }
        isBelowName={isOwnUnderButtons}
        onMute={controls.onMute}
        onVideoOff={controls.onVideoOff}
        onOpenSettings={isWeb ? onOpenSettings : undefined}
        onEnd={onEnd}
      />
    </View>
  )
}

const styles = StyleSheet.create({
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

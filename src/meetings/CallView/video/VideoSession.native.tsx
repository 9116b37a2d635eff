import {OTPublisher, OTSession, OTSubscriber, OTSubscriberView} from 'opentok-react-native'
import {StyleSheet} from 'react-native'

import {isAndroid} from '@/core/device/platform'
import type {OtherPictureProps, OwnPictureProps, VideoSessionProps} from './video-props'

const options = isAndroid
  ? ({androidZOrder: 'mediaOverlay', androidOnTop: 'publisher', useTextureViews: true} as const)
  : {}

/** The video session lasts as long as this is there. The pictures inside belong to it. */
export const VideoSession = ({access, events, children}: VideoSessionProps) => (
  <OTSession
    apiKey={access.projectKey}
    sessionId={access.sessionId}
    token={access.token}
    eventHandlers={{...events, error: error => events.error(error as {message?: string})}}
    options={options}
    style={StyleSheet.absoluteFill}
  >
    {children}
  </OTSession>
)

/** What the own camera sees. The others see and hear it, too. */
export const OwnPicture = ({settings, onMissing}: OwnPictureProps) => (
  <OTPublisher
    properties={{...settings, resolution: '640x480', audioBitrate: 30_000}}
    eventHandlers={{error: () => onMissing(['camera', 'microphone'])}}
    style={StyleSheet.absoluteFill}
  />
)

/** The library hands every place all streams of the session, and this one takes its own. */
export function OtherPicture({streamId}: OtherPictureProps) {
  const draw = (streamIds: string[]) =>
    streamIds.filter(id => id === streamId).map(id => <OTSubscriberView key={id} streamId={id} />)
  // The library's types leave no function that fits.
  return <OTSubscriber style={StyleSheet.absoluteFill}>{draw as never}</OTSubscriber>
}

import {OTPublisher, OTSession, OTSubscriber, OTSubscriberView} from 'opentok-react-native'
import {useEffect, useState} from 'react'
import {StyleSheet, type TurboModule, TurboModuleRegistry} from 'react-native'

import type {SessionEvents} from '@/backend/video/video-client'
import {isAndroid} from '@/core/device/platform'
import type {OtherPictureProps, OwnPictureProps, VideoSessionProps} from './video-props'

const options = isAndroid
  ? ({androidZOrder: 'mediaOverlay', androidOnTop: 'publisher', useTextureViews: true} as const)
  : {}

type Listen<Event> = (listener: (event: Event) => void) => {remove: () => void}
interface NativeSessions extends TurboModule {
  onSessionConnected: Listen<{sessionId: string}>
  onSessionDisconnected: Listen<{sessionId: string}>
  onSessionError: Listen<{message?: string}>
}

/** The library's components keep these two events to themselves. */
const listen = (
  ownId: string,
  {sessionDisconnected, error}: Pick<SessionEvents, 'sessionDisconnected' | 'error'>,
) => {
  const sessions = TurboModuleRegistry.getEnforcing<NativeSessions>('OpentokReactNative')
  let isConnected = false
  const listeners = [
    sessions.onSessionConnected(() => {
      isConnected = true
    }),
    sessions.onSessionDisconnected(({sessionId}) => {
      // Before that, it is the end of the session that this one replaces.
      if (isConnected && sessionId === ownId) sessionDisconnected()
    }),
    sessions.onSessionError(error),
  ]
  return () => {
    for (const listener of listeners) listener.remove()
  }
}

/** The video session lasts as long as this is there. The pictures inside belong to it. */
export function VideoSession({access, events, children}: VideoSessionProps) {
  const {projectKey, sessionId, token} = access
  const {sessionDisconnected, error, streamChanged, ...others} = events
  const [isReady, setReady] = useState(false)

  useEffect(() => {
    // Not earlier: a replaced session is ended by its id, and this one has the same.
    setReady(true)
    return listen(sessionId, {sessionDisconnected, error})
  }, [sessionId, sessionDisconnected, error])

  if (!isReady) return null
  return (
    <OTSession
      apiKey={projectKey}
      sessionId={sessionId}
      token={token}
      eventHandlers={{
        ...others,
        streamPropertyChanged: ({stream: {streamId, hasVideo}}) =>
          streamChanged({streamId, hasVideo}),
      }}
      options={options}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </OTSession>
  )
}

/** What the own camera sees. The others see and hear it, too. */
export const OwnPicture = ({settings, onMissing}: OwnPictureProps) => (
  <OTPublisher
    properties={{...settings, resolution: '640x480', audioBitrate: 30_000}}
    eventHandlers={{error: () => onMissing(['camera', 'microphone'])}}
    style={StyleSheet.absoluteFill}
  />
)

/** The library offers only streams that begin after this is there, so it draws the one that it is for. */
export function OtherPicture({streamId}: OtherPictureProps) {
  const draw = () => [<OTSubscriberView key={streamId} streamId={streamId} />]
  // The library's types leave no function that fits.
  return <OTSubscriber style={StyleSheet.absoluteFill}>{draw as never}</OTSubscriber>
}

/*
 * Keeps a video session connected and hands its state to a render function. VideoCallSession only
 * counts the attempts. Attempt passes the events from useVideoCallSession to VideoSession, and the
 * rest, with onTryAgain, to the children.
 */
import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import type {MeetingJoiningInfo} from '@/api-clients/meetings/JoiningRequestApi'
import type {RemoteStream} from '@/backend/video/video-client'
import {vonageKey} from '@/core/settings/environment'
import {DarkBlue} from '@/core/theme/colors'
import {type ConnectionState, useVideoCallSession} from './useVideoCallSession'
import {useLoudspeaker} from './video/loudspeaker'
import {VideoSession} from './video/VideoSession'

interface Session {
  /** The other participants, first come first. */
  streams: RemoteStream[]
  connection: ConnectionState
  onTryAgain: () => void
}

interface Props {
  videoSession: NonNullable<MeetingJoiningInfo['videoSession']>
  onConnected: () => void
  /** The session has ended by itself. */
  onDisconnected: () => void
  children: (session: Session) => ReactNode
}

/** Connects whoever was admitted with the others. Without an admission there is nothing to see. */
export function VideoCallSession(props: Props) {
  const [attempt, setAttempt] = useState(0)
  useLoudspeaker()
  // A new key, say 1 after 0, discards the old Attempt with its hook state and VideoSession and
  // mounts another. The count and useLoudspeaker stay outside and outlive it.
  return <Attempt key={attempt} {...props} onTryAgain={() => setAttempt(attempt + 1)} />
}

function Attempt({
  videoSession: {videoSessionId, videoToken},
  onConnected,
  onDisconnected,
  onTryAgain,
  children,
}: Props & {onTryAgain: () => void}) {
  const {events, ...session} = useVideoCallSession(onDisconnected)
  const isConnected = session.connection === 'connected'
  // As an effect event it calls the latest onConnected without being a dependency, so a new
  // callback tells nothing twice, while a connection lost and regained is told again.
  const tellConnected = useEffectEvent(onConnected)
  useEffect(() => {
    if (isConnected) tellConnected()
  }, [isConnected])
  if (!videoSessionId || !videoToken) return null
  const access = {projectKey: vonageKey(), sessionId: videoSessionId, token: videoToken}
  return (
    <View style={styles.screen}>
      <VideoSession access={access} events={events}>
        {children({...session, onTryAgain})}
      </VideoSession>
    </View>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DarkBlue}})

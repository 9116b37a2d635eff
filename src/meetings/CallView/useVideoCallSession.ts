import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake'
import {useEffect, useRef, useState} from 'react'

import type {RemoteStream, SessionEvents} from '@/backend/video/video-client'
import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {useIsOffline} from './video/useIsOffline'

/** "failed" is a session that has never been there; one that breaks off is tried again. */
export type ConnectionState = 'connecting' | 'connected' | 'reconnecting' | 'failed'

const stayAwake = () => {
  activateKeepAwakeAsync().catch(ignoreError)
}
const allowSleep = () => {
  deactivateKeepAwake().catch(ignoreError)
}

/** Ids only: the rest of a stream tells who takes part. */
const log = (text: string, {streamId}: Partial<RemoteStream> = {}) =>
  logger.info(`VONAGE - ${text} \n ${JSON.stringify({streamId})}`)

/** What goes on in the session: who is there, and how the connection is. */
export const useVideoCallSession = (onDisconnected: () => void) => {
  const [streams, setStreams] = useState<RemoteStream[]>([])
  const [connection, setConnection] = useState<ConnectionState>('connecting')
  const isOffline = useIsOffline()

  // Whoever leaves the call ends the session, too. They are on another screen by then, and must stay there.
  const whenDisconnected = useRef<() => void>(undefined)
  useEffect(() => {
    whenDisconnected.current = onDisconnected
    return () => {
      whenDisconnected.current = undefined
    }
  }, [onDisconnected])
  useEffect(() => allowSleep, [])

  const [events] = useState<SessionEvents>(() => ({
    streamCreated: stream => {
      log('Stream created in the session', stream)
      setStreams(current => [...current, stream])
    },
    streamDestroyed: stream => {
      log('Stream destroyed in the session', stream)
      setStreams(current => current.filter(({streamId}) => streamId !== stream.streamId))
    },
    streamChanged: change =>
      setStreams(current =>
        current.map(stream =>
          stream.streamId === change.streamId ? {...stream, ...change} : stream,
        ),
      ),
    sessionConnected: () => {
      log('Current client connected to the session')
      stayAwake()
      setConnection('connected')
    },
    sessionDisconnected: () => {
      log('Current client disconnected from the session')
      allowSleep()
      whenDisconnected.current?.()
    },
    sessionReconnecting: () => {
      log('Current client in progress of reconnecting to the session')
      setConnection('reconnecting')
    },
    sessionReconnected: () => {
      log('Current client reconnected to the session')
      setConnection('connected')
    },
    error: ({name, message}) => {
      logger.info(`VONAGE - Error \n ${JSON.stringify({name, message})}`)
      setConnection(current => (current === 'connecting' ? 'failed' : current))
    },
  }))

  return {
    streams: isOffline ? streams.map(stream => ({...stream, isFrozen: true})) : streams,
    connection: isOffline && connection === 'connected' ? 'reconnecting' : connection,
    events,
  } as const
}

import {createContext, useContext, useEffect, useEffectEvent, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {getVideoClient} from '@/backend/video/get-video-client'
import type {Publisher, VideoSession as Session} from '@/backend/video/video-client'
import type {OtherPictureProps, OwnPictureProps, VideoSessionProps} from './video-props'

const SessionContext = createContext<Session | undefined>(undefined)

/** The video session lasts as long as this is there. The pictures inside belong to it. */
export function VideoSession({access, events, children}: VideoSessionProps) {
  const {projectKey, sessionId, token} = access
  const [session, setSession] = useState<Session>()
  const [keptEvents] = useState(events)

  useEffect(() => {
    let hasLeft = false
    let opened: Session | undefined
    const open = async () => {
      const client = await getVideoClient()
      if (hasLeft) return
      opened = client.connect({projectKey, sessionId, token}, keptEvents)
      setSession(opened)
    }
    open().catch(keptEvents.error)
    return () => {
      hasLeft = true
      opened?.disconnect()
    }
  }, [projectKey, sessionId, token, keptEvents])

  return <SessionContext value={session}>{children}</SessionContext>
}

/** What the own camera sees. The others see and hear it, too. */
export function OwnPicture({settings, onMissing}: OwnPictureProps) {
  const session = useContext(SessionContext)
  const place = useRef<View>(null)
  const [publisher, setPublisher] = useState<Publisher>()
  const publish = useEffectEvent((to: Session) =>
    to.publish(place.current as unknown as HTMLElement, settings, onMissing),
  )

  useEffect(() => {
    if (!session) return
    const published = publish(session)
    setPublisher(published)
    return published.stop
  }, [session])

  useEffect(() => publisher?.change(settings), [publisher, settings])

  return <View ref={place} style={StyleSheet.absoluteFill} />
}

export function OtherPicture({streamId}: OtherPictureProps) {
  const session = useContext(SessionContext)
  const place = useRef<View>(null)

  useEffect(
    () => session?.subscribe(streamId, place.current as unknown as HTMLElement),
    [session, streamId],
  )

  return <View ref={place} style={StyleSheet.absoluteFill} />
}

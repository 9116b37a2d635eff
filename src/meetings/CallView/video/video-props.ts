/*
 * Types only, with nothing left at run time: the props for a video session, for one's own picture
 * and for another person's.
 */
import type {ReactNode} from 'react'

import type {
  OnMissing,
  PublisherSettings,
  SessionEvents,
  VideoAccess,
} from '@/backend/video/video-client'

export interface VideoSessionProps {
  access: VideoAccess
  /** Those of the first drawing are kept. */
  events: SessionEvents
  children: ReactNode
}

export interface OwnPictureProps {
  settings: PublisherSettings
  onMissing: OnMissing
}

export interface OtherPictureProps {
  streamId: string
}

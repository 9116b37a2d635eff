import type {RemoteStream} from '@/backend/video/video-client'

/** The server writes it into the token of each participant. Without a readable one there is no name. */
export const nameOfStream = ({connection}: RemoteStream): string | undefined => {
  try {
    const {participantName} = JSON.parse(connection?.data || '{}')
    return typeof participantName === 'string' ? participantName : undefined
  } catch {
    return
  }
}

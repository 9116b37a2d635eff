import type {PublisherSettings} from '@/backend/video/video-client'
import {createTabEntry} from '@/core/device/tab-entry'

type Choice = Partial<PublisherSettings>

const entry = createTabEntry<{meetingId: string; choice: Choice}>('DV_CALL_CHOICE')

/** Whoever reloads the page during a call with the camera off must not be seen. */
export const readChoice = async (meetingId: string) => {
  const kept = await entry.get()
  return kept?.meetingId === meetingId ? kept.choice : undefined
}

export const keepChoice = async (meetingId: string, choice: Choice) =>
  entry.set({meetingId, choice: {...(await readChoice(meetingId)), ...choice}})

/** For when somebody has left: the next call begins with everything on. */
export const forgetChoice = entry.remove

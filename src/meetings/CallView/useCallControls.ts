import {useState} from 'react'

import type {OwnDevice, PublisherSettings} from '@/backend/video/video-client'
import {ignoreError} from '@/core/async/do-nothing'
import {keepChoice, readChoice} from './kept-choice'

/** What the others hear and see of this person. It outlives the session, which phones build anew. */
export const useCallControls = (meetingId: string) => {
  const [settings, setSettings] = useState<PublisherSettings>({
    publishAudio: true,
    publishVideo: true,
    cameraPosition: 'front',
  })
  const choose = (choice: Partial<PublisherSettings>) => {
    setSettings({...settings, ...choice})
    keepChoice(meetingId, choice).catch(ignoreError)
  }

  return {
    settings,
    /** To be awaited before the others see and hear anything. */
    restore: async () => {
      const choice = await readChoice(meetingId)
      setSettings(current => ({...current, ...choice}))
    },
    /** A device that can't be used counts as off, and is tried again when it is switched on. */
    switchOff: (devices: OwnDevice[]) =>
      setSettings(current => ({
        ...current,
        publishAudio: current.publishAudio && !devices.includes('microphone'),
        publishVideo: current.publishVideo && !devices.includes('camera'),
      })),
    onMute: () => choose({publishAudio: !settings.publishAudio}),
    onVideoOff: () => choose({publishVideo: !settings.publishVideo}),
    onVideoSwitch: () =>
      choose({cameraPosition: settings.cameraPosition === 'front' ? 'back' : 'front'}),
  }
}
export type CallControls = ReturnType<typeof useCallControls>

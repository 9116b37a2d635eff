import {useState} from 'react'

import type {OwnDevice, PublisherSettings} from '@/backend/video/video-client'

/** What the others hear and see of this person. It outlives the session, which phones build anew. */
export const useCallControls = () => {
  const [settings, setSettings] = useState<PublisherSettings>({
    publishAudio: true,
    publishVideo: true,
    cameraPosition: 'front',
  })
  const change = (next: (current: PublisherSettings) => Partial<PublisherSettings>) => () =>
    setSettings(current => ({...current, ...next(current)}))

  return {
    settings,
    /** A device that can't be used counts as off, and is tried again when it is switched on. */
    switchOff: (devices: OwnDevice[]) =>
      setSettings(current => ({
        ...current,
        publishAudio: current.publishAudio && !devices.includes('microphone'),
        publishVideo: current.publishVideo && !devices.includes('camera'),
      })),
    onMute: change(({publishAudio}) => ({publishAudio: !publishAudio})),
    onVideoOff: change(({publishVideo}) => ({publishVideo: !publishVideo})),
    onVideoSwitch: change(({cameraPosition}) => ({
      cameraPosition: cameraPosition === 'front' ? 'back' : 'front',
    })),
  }
}
export type CallControls = ReturnType<typeof useCallControls>

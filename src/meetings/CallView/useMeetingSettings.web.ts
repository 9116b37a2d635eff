import {useEffect, useState} from 'react'

import {getVideoClient} from '@/backend/video/get-video-client'
import type {VideoClient, VideoDevice} from '@/backend/video/video-client'
import type {SelectItem} from '@/components/controls/select-picker-props'
import {ignoreError} from '@/core/async/do-nothing'

const selectDevicesByType = (devices: VideoDevice[], type: VideoDevice['kind']): SelectItem[] =>
  devices.filter(({kind}) => kind === type).map(({deviceId, label}) => ({label, value: deviceId}))

/** The computer's microphones and cameras, and which of them the call uses. */
export const useMeetingSettings = () => {
  const [client, setClient] = useState<VideoClient>()
  const [devices, setDevices] = useState<VideoDevice[]>([])
  const [selectedMicrophone, setSelectedMicrophone] = useState('')
  const [selectedCamera, setSelectedCamera] = useState('')

  useEffect(() => {
    const load = async () => {
      const loaded = await getVideoClient()
      setClient(loaded)
      for (const publisher of loaded.publishers) {
        setSelectedMicrophone(publisher.getAudioSource() ?? '')
        setSelectedCamera(publisher.getVideoSource() ?? '')
      }
      setDevices(await loaded.getDevices())
    }
    load().catch(ignoreError)
  }, [])

  return {
    microphones: selectDevicesByType(devices, 'audioInput'),
    cameras: selectDevicesByType(devices, 'videoInput'),
    selectedMicrophone,
    selectedCamera,
    switchMicrophone: (deviceId: string) => {
      if (!deviceId) return
      setSelectedMicrophone(deviceId)
      for (const publisher of client?.publishers ?? []) {
        publisher.setAudioSource(deviceId).catch(ignoreError)
      }
    },
    switchCamera: (deviceId: string) => {
      if (!deviceId) return
      setSelectedCamera(deviceId)
      for (const publisher of client?.publishers ?? []) {
        publisher.setVideoSource(deviceId).catch(ignoreError)
      }
    },
  }
}

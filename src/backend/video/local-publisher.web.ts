import {ignoreError} from '@/core/async/do-nothing'
import {createQueue} from '@/core/async/queue'
import {showMedia} from './show-media'
import type {OnMissing, OwnDevice, Publisher, PublisherSettings} from './video-client'

interface Options {
  element: HTMLElement
  settings: PublisherSettings
  /** Holds what is sent; it changes with the devices. */
  media: MediaStream
  onDeviceChange: () => void
  onMissing: OnMissing
}

export const publishers = new Set<Publisher>()

const kinds = {microphone: 'audio', camera: 'video'} as const

const sideOf = ({cameraPosition}: PublisherSettings) => ({
  facingMode: cameraPosition === 'front' ? 'user' : 'environment',
})

export const createPublisher = ({
  element,
  media,
  onDeviceChange,
  onMissing,
  ...options
}: Options) => {
  const inTurn = createQueue()
  const view = showMedia(element, media)
  view.muted = true
  let {settings} = options
  let isStopped = false

  const release = (tracks: MediaStreamTrack[]) => {
    for (const track of tracks) {
      track.stop()
      media.removeTrack(track)
    }
  }
  const tracksOf = (device: OwnDevice) =>
    media.getTracks().filter(({kind}) => kind === kinds[device])

  const applySettings = () => {
    for (const track of media.getTracks()) {
      // A track that is off sends silence or black; without a track the last picture would stay.
      track.enabled = track.kind === 'audio' ? settings.publishAudio : settings.publishVideo
    }
    view.style.transform = settings.cameraPosition === 'front' ? 'scaleX(-1)' : ''
  }

  const announceDevices = () => {
    if (isStopped) return
    applySettings()
    onDeviceChange()
    onMissing((['camera', 'microphone'] as const).filter(device => !tracksOf(device).length))
  }

  const open = async (devices: MediaStreamConstraints) => {
    const opened = await navigator.mediaDevices.getUserMedia(devices)
    // The question for permission can outlast the call.
    if (isStopped) return release(opened.getTracks())
    for (const track of opened.getTracks()) {
      media.addTrack(track)
      track.onended = () => {
        release([track])
        announceDevices()
      }
    }
  }

  const choose = (device: OwnDevice, choice: MediaTrackConstraints) => ({
    [kinds[device]]: {...(device === 'camera' && {width: 640, height: 480}), ...choice},
  })

  /** A failure is told by `onMissing`. */
  const replace = (device: OwnDevice, choice: MediaTrackConstraints = {}) =>
    inTurn(async () => {
      if (isStopped) return
      // Phones open one camera at a time.
      release(tracksOf(device))
      await open(choose(device, choice)).catch(ignoreError)
      // Chromium would stretch the new picture over the whole place.
      view.srcObject = media
      announceDevices()
    })

  const start = async () => {
    const microphone = choose('microphone', {})
    const camera = choose('camera', sideOf(settings))
    try {
      // One question for both.
      await open({...microphone, ...camera})
    } catch {
      // One of the two may be missing or in use: the other still serves.
      await open(microphone).catch(ignoreError)
      await open(camera).catch(ignoreError)
    }
    announceDevices()
  }

  const publisher: Publisher = {
    change: next => {
      const last = settings
      settings = next
      applySettings()
      if (next.publishVideo !== last.publishVideo) onDeviceChange()
      const isOtherSide = next.cameraPosition !== last.cameraPosition
      // Switching a missing device on is how people try it again.
      const isTriedAgain = (device: OwnDevice, isOn: boolean, wasOn: boolean) =>
        isOn && !wasOn && !tracksOf(device).length
      if (isOtherSide || isTriedAgain('camera', next.publishVideo, last.publishVideo)) {
        replace('camera', sideOf(next))
      }
      if (isTriedAgain('microphone', next.publishAudio, last.publishAudio)) replace('microphone')
    },
    getVideoSource: () => media.getVideoTracks()[0]?.getSettings().deviceId,
    getAudioSource: () => media.getAudioTracks()[0]?.getSettings().deviceId,
    setVideoSource: deviceId => replace('camera', {deviceId: {exact: deviceId}}),
    setAudioSource: deviceId => replace('microphone', {deviceId: {exact: deviceId}}),
    stop: () => {
      isStopped = true
      release(media.getTracks())
      view.remove()
      publishers.delete(publisher)
    },
  }
  publishers.add(publisher)
  return {publisher, ready: inTurn(start)}
}

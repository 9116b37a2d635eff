/** Another participant of the call. */
export interface RemoteStream {
  streamId: string
  /** The data is a JSON text with the `participantName`. */
  connection?: {data?: string}
  /** Nothing comes from there at the moment, so the last picture stands still. */
  isFrozen?: boolean
  /** False while the camera there is off. */
  hasVideo?: boolean
}

type StreamChange = Pick<RemoteStream, 'streamId' | 'isFrozen' | 'hasVideo'>

export interface VideoAccess {
  projectKey: string
  sessionId: string
  token: string
}

export interface SessionEvents {
  streamCreated: (stream: RemoteStream) => void
  streamDestroyed: (stream: RemoteStream) => void
  streamChanged: (change: StreamChange) => void
  sessionConnected: () => void
  /** The call is over here, whoever ended it. */
  sessionDisconnected: () => void
  sessionReconnecting: () => void
  sessionReconnected: () => void
  error: (error: {name?: string; message?: string}) => void
}

export interface PublisherSettings {
  publishAudio: boolean
  publishVideo: boolean
  cameraPosition: 'front' | 'back'
}

export type OwnDevice = 'camera' | 'microphone'

/** Hears which of the own devices can't be used, each time that changes. */
export type OnMissing = (devices: OwnDevice[]) => void

/** The own microphone and camera, as the others hear and see them. */
export interface Publisher {
  change: (settings: PublisherSettings) => void
  getVideoSource: () => string | undefined
  getAudioSource: () => string | undefined
  setVideoSource: (deviceId: string) => Promise<void>
  setAudioSource: (deviceId: string) => Promise<void>
  stop: () => void
}

/** Pictures fill the element that they are given. */
export interface VideoSession {
  publish: (element: HTMLElement, settings: PublisherSettings, onMissing: OnMissing) => Publisher
  /** Gives a function that takes the picture away. */
  subscribe: (streamId: string, element: HTMLElement) => () => void
  /** Stops the publishers, too. */
  disconnect: () => void
}

export interface VideoDevice {
  kind: 'audioInput' | 'videoInput'
  deviceId: string
  label: string
}

/** A maker of video calls in the browser. */
export interface VideoClient {
  connect: (access: VideoAccess, events: SessionEvents) => VideoSession
  getDevices: () => Promise<VideoDevice[]>
  /** Those of the calls that run in this page. */
  publishers: ReadonlySet<Publisher>
}

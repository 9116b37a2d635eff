/*
 * Fits the OpenTok library to the `VideoClient` interface. The import above gives types only; the
 * code itself arrives through a script tag when a client is made. `connectWith` then turns the
 * library's events into those of the app, and keeps its stream objects by id, because callers know
 * only ids.
 */
import type OT from '@opentok/client'
import type {OwnDevice, Publisher, VideoClient} from './video-client'

// Its bundle can't be bundled again, so the build puts a copy of the finished file beside the app's own.
const loadLibrary = () =>
  new Promise<typeof OT>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = '/vendor/opentok.min.js'
    // The script leaves its library as a global `OT`.
    script.onload = () => resolve((globalThis as unknown as {OT: typeof OT}).OT)
    script.onerror = () => {
      // `getVideoClient` may try again after a failure, and each try adds a script of its own.
      script.remove()
      reject(new Error('The video library did not load'))
    }
    document.head.append(script)
  })

/**
 * Shared by own and remote pictures. `append` puts the picture inside the given element, where the
 * library would otherwise replace it.
 */
const view = {
  insertMode: 'append',
  width: '100%',
  height: '100%',
  fitMode: 'cover',
  showControls: false,
} as const

const publishers = new Set<Publisher>()

const connectWith =
  (library: typeof OT): VideoClient['connect'] =>
  ({projectKey, sessionId, token}, events) => {
    const session = library.initSession(projectKey, sessionId)
    const streams = new Map<string, OT.Stream>()
    // The library calls back on success, too, then without an error.
    const report = (error?: OT.OTError) => {
      if (error) events.error(error)
    }
    const toRemoteStream = ({streamId, hasVideo, connection: {data}}: OT.Stream) => ({
      streamId,
      hasVideo,
      connection: {data},
    })

    session.on({
      streamCreated: ({stream}: {stream: OT.Stream}) => {
        // Stored before it is announced, so a listener can subscribe at once.
        streams.set(stream.streamId, stream)
        events.streamCreated(toRemoteStream(stream))
      },
      streamDestroyed: ({stream}: {stream: OT.Stream}) => {
        streams.delete(stream.streamId)
        events.streamDestroyed(toRemoteStream(stream))
      },
      streamPropertyChanged: ({stream: {streamId, hasVideo}}: {stream: OT.Stream}) =>
        events.streamChanged({streamId, hasVideo}),
      sessionDisconnected: () => {
        publishers.clear()
        events.sessionDisconnected()
      },
      sessionReconnecting: events.sessionReconnecting,
      sessionReconnected: events.sessionReconnected,
    })
    // Lets `publish` be called before the session is connected: the publisher then waits, and one
    // made later goes out right away. The listener is in place before `connect` is called.
    const connected = new Promise<void>(resolve => {
      session.on('sessionConnected', () => {
        events.sessionConnected()
        resolve()
      })
    })
    session.connect(token, report)

    return {
      publish: (element, settings, onMissing) => {
        let {cameraPosition} = settings
        // Reads `source`, which is assigned below, so it must not run before `initPublisher` has
        // returned.
        const announceDevices = () => {
          const missing: OwnDevice[] = []
          // The video source is an object around its track, whereas the audio source is the track
          // itself.
          if (!source.getVideoSource().track) missing.push('camera')
          if (!source.getAudioSource()) missing.push('microphone')
          onMissing(missing)
        }
        // Opens the devices without waiting for the session; only the sending waits for
        // `connected`. If opening fails, both devices are reported as missing.
        const source = library.initPublisher(
          element,
          {
            ...view,
            publishAudio: settings.publishAudio,
            publishVideo: settings.publishVideo,
            facingMode: cameraPosition === 'front' ? 'user' : 'environment',
            resolution: '640x480',
            audioBitrate: 30_000,
          },
          error => (error ? onMissing(['camera', 'microphone']) : announceDevices()),
        )
        source.on('mediaStopped', announceDevices)
        connected.then(() => session.publish(source, report))

        const publisher: Publisher = {
          change: next => {
            source.publishAudio(next.publishAudio)
            source.publishVideo(next.publishVideo)
            // `cycleVideo` moves on to the next camera, whichever that is, so it may run only when
            // the side differs from the last one asked for. Muting with the side still 'front'
            // must not turn the camera round.
            if (next.cameraPosition !== cameraPosition) source.cycleVideo().catch(report)
            cameraPosition = next.cameraPosition
          },
          // Turns a null into the undefined that the interface promises.
          getVideoSource: () => source.getVideoSource().deviceId ?? undefined,
          getAudioSource: () => source.getAudioSource()?.getSettings().deviceId,
          // The missing devices are told anew only after a successful switch; a failed one rejects
          // to the caller.
          setVideoSource: deviceId => source.setVideoSource(deviceId).then(announceDevices),
          setAudioSource: deviceId => source.setAudioSource(deviceId).then(announceDevices),
          stop: () => {
            source.destroy()
            publishers.delete(publisher)
          },
        }
        publishers.add(publisher)
        return publisher
      },
      subscribe: (streamId, element) => {
        const stream = streams.get(streamId)
        if (!stream) return () => {}
        const subscriber = session.subscribe(stream, element, view, report)
        // The subscriber loses and regains its connection while the stream lives on, so the
        // picture is marked as frozen and not removed.
        subscriber.on({
          disconnected: () => events.streamChanged({streamId, isFrozen: true}),
          connected: () => events.streamChanged({streamId, isFrozen: false}),
        })
        return () => session.unsubscribe(subscriber)
      },
      // The app's `sessionDisconnected` follows from the library's own event, not from here.
      disconnect: () => session.disconnect(),
    }
  }

/** Video calls by way of Vonage's servers. */
export const createVideoClient = async (): Promise<VideoClient> => {
  const library = await loadLibrary()
  return {connect: connectWith(library), getDevices: () => library.getDevices(), publishers}
}

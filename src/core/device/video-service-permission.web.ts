/** A device that is missing or in use elsewhere is not refused: the call can go on with the other one. */
const isMissing = (error: unknown) =>
  error instanceof DOMException && /NotFound|NotReadable|Overconstrained|Abort/.test(error.name)

const ask = async (constraints: MediaStreamConstraints) => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(constraints)
    for (const track of stream.getTracks()) track.stop()
    return true
  } catch (error) {
    return isMissing(error)
  }
}

/** Asks for the camera, then for the microphone. Answers whether both may be used. */
export const videoServicePermissionGrantedAsync = async () =>
  (await ask({video: true})) && (await ask({audio: true}))

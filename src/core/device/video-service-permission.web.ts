const ask = async (constraints: MediaStreamConstraints) => {
  const stream = await navigator.mediaDevices.getUserMedia(constraints)
  for (const track of stream.getTracks()) track.stop()
}

/** Asks for the camera, then for the microphone. Answers whether both may be used. */
export const videoServicePermissionGrantedAsync = async () => {
  try {
    await ask({video: true})
    await ask({audio: true})
    return true
  } catch {
    return false
  }
}

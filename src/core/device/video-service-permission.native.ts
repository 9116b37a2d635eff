import {Camera} from 'expo-camera'

/** Asks for the camera, then for the microphone, unless both may be used already. */
export const videoServicePermissionGrantedAsync = async () => {
  const known = await Promise.all([
    Camera.getCameraPermissionsAsync(),
    Camera.getMicrophonePermissionsAsync(),
  ])
  if (known.every(({granted}) => granted)) return true
  const camera = await Camera.requestCameraPermissionsAsync()
  const microphone = await Camera.requestMicrophonePermissionsAsync()
  return camera.granted && microphone.granted
}

/*
 * Shows an animation document in the native Lottie view, filling its parent while `contain` keeps
 * the drawing's proportions. Reduced motion outweighs `autoplay`: with it on, the animation
 * doesn't start even when the caller asks for it.
 */
import LottieView, {type AnimationObject} from 'lottie-react-native'

import {useReducedMotion} from '@/core/device/reduced-motion'
import type {LottiePlayerProps} from './lottie-document'

/** Plays a drawn animation as large as its place allows. */
export function LottiePlayer({src, autoplay = true, loop = true}: LottiePlayerProps) {
  const isStill = useReducedMotion() || !autoplay
  return (
    <LottieView
      source={src as unknown as AnimationObject}
      autoPlay={!isStill}
      loop={loop}
      resizeMode="contain"
      imageAssetsFolder="lottie"
      hardwareAccelerationAndroid
      renderMode="HARDWARE"
      style={{width: '100%', height: '100%'}}
    />
  )
}

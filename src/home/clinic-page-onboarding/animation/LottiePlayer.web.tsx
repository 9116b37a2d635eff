import lottie from 'lottie-web/build/player/lottie_light'
import {useEffect, useRef} from 'react'

import {useReducedMotion} from '@/core/device/reduced-motion'
import type {LottiePlayerProps} from './lottie-document'

const fill = {width: '100%', height: '100%'}

/** Plays a drawn animation as large as its place allows. */
export function LottiePlayer({src, autoplay = true, loop = true}: LottiePlayerProps) {
  const container = useRef<HTMLDivElement>(null)
  const isStill = useReducedMotion() || !autoplay

  useEffect(() => {
    if (!container.current) return
    const animation = lottie.loadAnimation({
      container: container.current,
      renderer: 'svg',
      autoplay: !isStill,
      loop,
      // The player writes into what it is given.
      animationData: structuredClone(src),
    })
    return () => animation.destroy()
  }, [src, isStill, loop])

  return <div ref={container} aria-hidden style={fill} />
}

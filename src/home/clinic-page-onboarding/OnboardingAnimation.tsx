import {useEffect, useState} from 'react'

import {ignoreError} from '@/core/async/do-nothing'
import {type AnimationHandle, getLottieAnimationCode} from './animation/get-lottie-animation-code'
import {LottiePlayer} from './animation/LottiePlayer'
import type {LottieDocument} from './animation/lottie-document'

/** Decoration: without a connection its place stays empty, and the step works all the same. */
export function OnboardingAnimation({handle}: {handle: AnimationHandle}) {
  const [code, setCode] = useState<LottieDocument>()

  useEffect(() => {
    getLottieAnimationCode(handle).then(setCode, ignoreError)
  }, [handle])

  return code ? <LottiePlayer src={code} /> : null
}

import {useImperativeHandle} from 'react'

import {lazyPart} from '@/components/loading/lazy-part'
import {botCheck} from '@/core/settings/environment'
import type {RecaptchaProps} from './recaptcha-props'

function PassesEverybody({showRef}: RecaptchaProps) {
  useImperativeHandle(showRef, () => async () => 'development', [])
  return null
}

const checks = {
  recaptcha: lazyPart(async () => (await import('./RecaptchaWidget')).RecaptchaWidget),
  none: PassesEverybody,
}

/** Tells people from programs, without showing anything unless it is in doubt. */
export const Recaptcha = checks[botCheck()]

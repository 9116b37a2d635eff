/*
 * Runs the check in the page itself. Each run waits for the shared script, renders an invisible
 * widget into a container of its own and executes it; then the proof, a failure or the closing of
 * the pictures settles one promise. Loading counts towards the time limit, since the limit is put
 * around the whole run.
 */
import {useImperativeHandle} from 'react'

import {timeout} from '@/core/async/timeout'
import {within} from '@/core/async/within'
import {type RecaptchaProps, TIME_FOR_CHECK} from './recaptcha-props'

interface Grecaptcha {
  ready: (callback: () => void) => void
  render: (container: HTMLElement, options: object) => number
  execute: (widget: number) => void
}

const getGrecaptcha = () => (window as unknown as {grecaptcha: Grecaptcha}).grecaptcha

/**
 * Shared by all widgets of the page, so that the script is added once, even when two checks start
 * together.
 */
let loading: Promise<void> | undefined

const load = () => {
  loading ??= new Promise<void>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = 'https://www.google.com/recaptcha/api.js?render=explicit'
    // The script's arrival isn't enough: its functions may be used only after ready has called
    // back.
    script.onload = () => getGrecaptcha().ready(resolve)
    script.onerror = () => {
      script.remove()
      reject(new Error('The bot check could not be loaded'))
    }
    document.head.append(script)
  })
  // The next try loads it anew.
  loading.catch(() => {
    loading = undefined
  })
  return loading
}

/** The widget doesn't tell when somebody closes its pictures: only their frame is hidden again. */
const untilPicturesAreClosed = (signal: AbortSignal) =>
  new Promise<void>(resolve => {
    // The frame is hidden before the pictures appear as well, so only a change from visible to
    // hidden counts as closing.
    let wereShown = false
    const observer = new MutationObserver(() => {
      const frame = document.querySelector('iframe[src*="/recaptcha/"][src*="/bframe"]')
      const areShown = !!frame && getComputedStyle(frame).visibility === 'visible'
      if (wereShown && !areShown) resolve()
      wereShown = areShown
    })
    // Naming an attribute turns on the watching of attributes, and the subtree includes the frame
    // wherever it is put in the body.
    observer.observe(document.body, {subtree: true, attributeFilter: ['style']})
    signal.addEventListener('abort', () => observer.disconnect())
  })

const run = async (siteKey: string) => {
  await load()
  const container = document.createElement('div')
  container.hidden = true
  document.body.append(container)
  const check = new AbortController()
  try {
    return await new Promise<string>((resolve, reject) => {
      const fail = (reason: string) => () => reject(new Error(`The bot check ${reason}`))
      const widget = getGrecaptcha().render(container, {
        sitekey: siteKey,
        size: 'invisible',
        callback: resolve,
        'error-callback': fail('failed'),
        'expired-callback': fail('expired'),
      })
      getGrecaptcha().execute(widget)
      // With a proof inside the two seconds, the promise is already settled and this late failure
      // changes nothing.
      untilPicturesAreClosed(check.signal)
        // They also go when they were answered, and the proof comes a moment later.
        .then(() => timeout(2_000))
        .then(fail('was closed'))
    })
  } finally {
    // Stops the observer, which would otherwise go on looking at each change of style in the page.
    check.abort()
    container.remove()
  }
}

/** Google's check in the browser. */
export function RecaptchaWidget({siteKey, showRef}: RecaptchaProps) {
  useImperativeHandle(showRef, () => () => within(TIME_FOR_CHECK, run(siteKey)), [siteKey])
  return null
}

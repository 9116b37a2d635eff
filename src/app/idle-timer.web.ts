import {isLoginLeft, noteLoginTouch} from '@/backend/session/stored-logins'
import {sessionHolder} from '@/state/store/session-holder'

const minute = 60_000
const inputs = ['mousemove', 'mousedown', 'touchstart', 'click', 'keypress'] as const

/** Announces, within a minute, an open session that nobody has touched for hours. */
export const startIdleTimerWeb = (onIdle: () => void) => {
  let lastNoted = 0

  const check = async () => {
    const isIdle = sessionHolder.hasSession() && (await isLoginLeft())
    if (isIdle) onIdle()
    return isIdle
  }
  const onInput = async () => {
    if (!sessionHolder.hasSession() || Date.now() - lastNoted < minute) return
    lastNoted = Date.now()
    // The first touch after a night's sleep must not pass for continued work.
    if (!(await check())) await noteLoginTouch()
  }

  const timer = setInterval(check, minute)
  for (const input of inputs) window.addEventListener(input, onInput, true)
  document.addEventListener('visibilitychange', check)

  return {
    dispose() {
      clearInterval(timer)
      for (const input of inputs) window.removeEventListener(input, onInput, true)
      document.removeEventListener('visibilitychange', check)
    },
  }
}

import {isLoginLeft, noteLoginTouch} from '@/backend/session/stored-logins'
import {sessionHolder} from '@/state/store/session-holder'

const second = 1_000
const minute = 60 * second
const inputs = ['mousemove', 'mousedown', 'touchstart', 'click', 'keypress'] as const

/** Announces an open session that nobody has touched for hours. */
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

  // Often, as whoever wakes a sleeping computer sees the page at once.
  const timer = setInterval(check, second)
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

const ticksUntilIdle = 14_400

/**
 * Announces a page that nobody has touched for four hours, then counts anew. Browsers slow the ticks of
 * hidden tabs and stop them while the computer sleeps, so the clock counts as well.
 */
export const startIdleTimerWeb = (onIdle: () => void) => {
  let ticks = 0
  let lastInput = Date.now()

  const startAnew = () => {
    ticks = 0
    lastInput = Date.now()
  }
  const isIdle = () => ticks >= ticksUntilIdle || Date.now() - lastInput >= ticksUntilIdle * 1000
  const check = () => {
    if (!isIdle()) return
    startAnew()
    onIdle()
  }
  const onTick = () => {
    ticks += 1
    check()
  }
  const onInput = () => {
    // The first touch after a night's sleep must not pass for continued work.
    check()
    startAnew()
  }

  const inputs = ['load', 'mousemove', 'mousedown', 'touchstart', 'click', 'keypress'] as const
  const timer = setInterval(onTick, 1000)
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

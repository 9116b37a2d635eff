import {useCallback, useRef, useState} from 'react'

/** Runs one task at a time, and tells while it does: a second press meanwhile does nothing. */
export const useBusy = () => {
  const [isBusy, setBusy] = useState(false)
  // Known before the screen is drawn again.
  const isRunning = useRef(false)

  const run = useCallback(async (task: () => Promise<unknown>) => {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    try {
      await task()
    } finally {
      isRunning.current = false
      setBusy(false)
    }
  }, [])
  return [isBusy, run] as const
}

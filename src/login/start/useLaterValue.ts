import {useEffect, useRef} from 'react'

/** Runs for each further value of a route's parameter. The one that the screen opened with counts only where it says so. */
export const useLaterValue = (
  value: string | undefined,
  onValue: (value: string) => Promise<unknown>,
  countsAtOpening = false,
) => {
  const previous = useRef(countsAtOpening ? undefined : value)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each value
  useEffect(() => {
    if (value && value !== previous.current) onValue(value)
    previous.current = value
  }, [value])
}

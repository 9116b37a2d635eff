import {useEffect, useRef} from 'react'

/** Runs for each further value of a route's parameter, not for the one that the screen opened with. */
export const useLaterValue = (
  value: string | undefined,
  onValue: (value: string) => Promise<unknown>,
) => {
  const previous = useRef(value)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each value
  useEffect(() => {
    if (value && value !== previous.current) onValue(value)
    previous.current = value
  }, [value])
}

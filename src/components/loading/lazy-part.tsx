import {type ComponentType, useEffect, useState} from 'react'

const retryAfter = 5_000

/** A part whose code is fetched after the screen around it is shown. Until then, and without a connection, it isn't there. */
export const lazyPart = <P extends object>(load: () => Promise<ComponentType<P>>) => {
  let loaded: ComponentType<P> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: called once per part, when a module loads
  return function LazyPart(props: P) {
    const [Part, setPart] = useState(() => loaded)
    const [attempt, setAttempt] = useState(0)

    useEffect(() => {
      if (loaded) return
      let timer: ReturnType<typeof setTimeout> | undefined
      load().then(
        component => {
          loaded = component
          setPart(() => component)
        },
        () => {
          timer = setTimeout(() => setAttempt(attempt + 1), retryAfter)
        },
      )
      return () => clearTimeout(timer)
    }, [attempt])

    return Part ? <Part {...props} /> : null
  }
}

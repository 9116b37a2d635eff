import {type ComponentType, useEffect, useState} from 'react'

import {reloadIfOutdated} from './reload-if-outdated'

const retryAfter = 5_000

/**
 * A part whose code is fetched after the screen around it is shown. Until then it isn't there. Without a connection
 * `Failure` is, for a part that somebody has asked for.
 */
export const lazyPart = <P extends object>(
  load: () => Promise<ComponentType<P>>,
  Failure?: ComponentType<P & {retry: () => Promise<void>}>,
) => {
  let loaded: ComponentType<P> | undefined

  return function LazyPart(props: P) {
    const [Part, setPart] = useState(() => loaded)
    const [attempt, setAttempt] = useState(0)
    const [hasFailed, setFailed] = useState(false)

    useEffect(() => {
      if (loaded) return
      let timer: ReturnType<typeof setTimeout> | undefined
      load().then(
        component => {
          loaded = component
          setPart(() => component)
        },
        async () => {
          // Only what somebody waits for is worth a reload.
          if (Failure) await reloadIfOutdated()
          setFailed(true)
          timer = setTimeout(() => setAttempt(attempt + 1), retryAfter)
        },
      )
      return () => clearTimeout(timer)
    }, [attempt])

    if (Part) return <Part {...props} />
    return hasFailed && Failure ? (
      <Failure {...props} retry={async () => setAttempt(attempt + 1)} />
    ) : null
  }
}

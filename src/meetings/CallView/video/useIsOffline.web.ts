import {useEffect, useState} from 'react'

/**
 * Whether the network has gone since the call began. Browsers know it at once, a connection takes up to a minute. Only the
 * change counts: a computer that never had a network can call itself.
 */
export const useIsOffline = () => {
  const [isOffline, setOffline] = useState(false)
  useEffect(() => {
    const onChange = ({type}: Event) => setOffline(type === 'offline')
    addEventListener('offline', onChange)
    addEventListener('online', onChange)
    return () => {
      removeEventListener('offline', onChange)
      removeEventListener('online', onChange)
    }
  }, [])
  return isOffline
}

import {useEffect} from 'react'

import {logger} from '@/core/logger'

/** Phones would play the call as softly as one that is held to the ear. */
export const useLoudspeaker = () => {
  useEffect(() => {
    const switchOn = async () => {
      const {default: audio} = await import('react-native-incall-manager')
      audio.setSpeakerphoneOn(true)
      audio.setForceSpeakerphoneOn(true)
    }
    switchOn().catch(error => logger.warn(`The loudspeaker could not be switched on: ${error}`))
  }, [])
}

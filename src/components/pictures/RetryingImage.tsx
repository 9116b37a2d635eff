import {useState} from 'react'
import {Image, type ImageProps} from 'react-native'

const firstPause = 10_000

/**
 * For a picture in a list that stays open: one that couldn't be had comes once the network is back. One that is gone is
 * asked for ever more rarely.
 */
export function RetryingImage(props: ImageProps) {
  const [tries, setTries] = useState(0)
  const tryAgain = () => setTries(tries + 1)
  // Only a new one asks again.
  return (
    <Image key={tries} {...props} onError={() => setTimeout(tryAgain, firstPause * 2 ** tries)} />
  )
}

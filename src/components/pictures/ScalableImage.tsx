import {useEffect, useState} from 'react'
import {Image, type ImageStyle, type StyleProp} from 'react-native'

import {noOps} from '@/core/async/do-nothing'

interface Props {
  /** Give the component a key of the same value, so that a new address makes a new one. */
  src: string
  style?: StyleProp<ImageStyle>
}

const aspectRatioCache = new Map<string, number>()
/** The room that is kept for a picture until its size is known. */
const unknownRatio = 4 / 3
/** In milliseconds. After that, people read what stands beneath. */
const lateAfter = 500

/** Only a picture that may have another shape than its room is fitted into it: fitting leaves a fine line at the edge. */
const roomOf = (ratio?: number) =>
  ratio
    ? ({aspectRatio: ratio, resizeMode: 'cover'} as const)
    : ({aspectRatio: unknownRatio, resizeMode: 'contain'} as const)

const useRoom = (src: string) => {
  const [room, setRoom] = useState(() => roomOf(aspectRatioCache.get(src)))

  useEffect(() => {
    if (!src || aspectRatioCache.has(src)) return
    const start = Date.now()
    const take = (width: number, height: number) => {
      if (!width || !height) return
      const ratio = width / height
      aspectRatioCache.set(src, ratio)
      const isLate = Date.now() - start > lateAfter
      // A high one still takes the room that it needs.
      if (!isLate || ratio <= unknownRatio) setRoom(roomOf(ratio))
    }
    Image.getSize(src, take, noOps)
  }, [src])

  return room
}

/** A picture from the net, as wide as its place and as high as it must be. */
export function ScalableImage({src, style}: Props) {
  const {aspectRatio, resizeMode} = useRoom(src)
  if (!src) return null
  return (
    <Image
      source={{uri: src, cache: 'force-cache'}}
      resizeMode={resizeMode}
      style={[{width: '100%', aspectRatio}, style]}
    />
  )
}

import {useEffect, useState} from 'react'
import {Image, type ImageStyle, type StyleProp} from 'react-native'

interface Props {
  /** Give the component a key of the same value, so that a new address makes a new one. */
  src: string
  style?: StyleProp<ImageStyle>
}

const aspectRatioCache = new Map<string, number>()
const unknownRatio = 4 / 3

const useAspectRatio = (src: string) => {
  const [aspectRatio, setAspectRatio] = useState(aspectRatioCache.get(src))

  useEffect(() => {
    if (!src || aspectRatioCache.has(src)) return
    let isMounted = true
    const show = (ratio: number) => {
      if (isMounted) setAspectRatio(ratio)
    }
    Image.getSize(
      src,
      (width, height) => {
        if (!width || !height) return show(unknownRatio)
        aspectRatioCache.set(src, width / height)
        show(width / height)
      },
      () => show(unknownRatio),
    )
    return () => {
      isMounted = false
    }
  }, [src])

  return aspectRatio
}

/** A picture from the net, as wide as its place and as high as it must be. */
export function ScalableImage({src, style}: Props) {
  const aspectRatio = useAspectRatio(src)
  if (!src || !aspectRatio) return null
  return (
    <Image
      source={{uri: src, cache: 'force-cache'}}
      style={[{width: '100%', aspectRatio}, style]}
    />
  )
}

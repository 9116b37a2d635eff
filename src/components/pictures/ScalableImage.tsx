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
    Image.getSize(
      src,
      (width, height) => {
        if (width && height) aspectRatioCache.set(src, width / height)
        setAspectRatio(aspectRatioCache.get(src) ?? unknownRatio)
      },
      () => setAspectRatio(unknownRatio),
    )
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

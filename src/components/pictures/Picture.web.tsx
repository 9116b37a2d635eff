import {Image, type ImageSourcePropType, type ImageStyle, type StyleProp} from 'react-native'

interface Props {
  source: ImageSourcePropType
  style: StyleProp<ImageStyle>
  /** Fills its place and loses its edges, where others are shown whole. */
  isCover?: boolean
}

/** One of the app's own drawings. They are decoration: what they mean stands beside them in words. */
export const Picture = ({source, style, isCover}: Props) => (
  <Image source={source} style={style} resizeMode={isCover ? 'cover' : 'contain'} aria-hidden />
)

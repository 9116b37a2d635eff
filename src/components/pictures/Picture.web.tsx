import {Image, type ImageSourcePropType, type ImageStyle, type StyleProp} from 'react-native'

interface Props {
  source: ImageSourcePropType
  style: StyleProp<ImageStyle>
}

/** One of the app's own drawings. They are decoration: what they mean stands beside them in words. */
export const Picture = ({source, style}: Props) => (
  <Image source={source} style={style} resizeMode="contain" aria-hidden />
)

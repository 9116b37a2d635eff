import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native'
import {LocalSvg} from 'react-native-svg/css'

interface Props {
  source: ImageSourcePropType
  style: StyleProp<ImageStyle>
  /** Fills its place and loses its edges, where others are shown whole. */
  isCover?: boolean
}

/** One of the app's own drawings. They are decoration: what they mean stands beside them in words. */
export const Picture = ({source, style, isCover}: Props) => (
  <View
    style={[styles.frame, style]}
    importantForAccessibility="no-hide-descendants"
    accessibilityElementsHidden
  >
    <LocalSvg
      asset={source}
      width="100%"
      height="100%"
      preserveAspectRatio={isCover ? 'xMidYMid slice' : undefined}
    />
  </View>
)

/** Some are round. */
const styles = StyleSheet.create({frame: {overflow: 'hidden'}})

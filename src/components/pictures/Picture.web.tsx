import type {SyntheticEvent} from 'react'
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native'

interface Props {
  source: ImageSourcePropType
  style: StyleProp<ImageStyle>
  /** Fills its place and loses its edges, where others are shown whole. */
  isCover?: boolean
}

/** One of the app's own drawings. They are decoration: what they mean stands beside them in words. */
export const Picture = ({source, style, isCover}: Props) => (
  <View style={[styles.frame, style]}>
    <img
      src={String(source)}
      alt=""
      draggable={false}
      onError={hide}
      style={{...whole, objectFit: isCover ? 'cover' : 'contain'}}
    />
  </View>
)

/** Browsers would draw a torn sheet. */
const hide = ({currentTarget}: SyntheticEvent<HTMLImageElement>) => {
  currentTarget.style.visibility = 'hidden'
}

const whole = {position: 'absolute', width: '100%', height: '100%'} as const

const styles = StyleSheet.create({frame: {overflow: 'hidden'}})

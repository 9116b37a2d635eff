import {StyleSheet, useWindowDimensions, View} from 'react-native'

import left from '@/_assets/images/start-bubble-left.svg'
import right from '@/_assets/images/start-bubble-right.svg'
import {Picture} from './Picture'

/** Two speech bubbles at the edges of a desktop window, behind the start screen's narrow column. */
export function SideBubbles() {
  const {width} = useWindowDimensions()
  if (width < 1024) return null
  return (
    <View style={styles.ground}>
      <Picture source={left} style={styles.left} />
      <Picture source={right} style={styles.right} />
    </View>
  )
}

const styles = StyleSheet.create({
  ground: {position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none'},
  left: {position: 'absolute', left: 0, top: '13%', width: 306, height: 374},
  right: {position: 'absolute', right: 0, bottom: 0, width: 306, height: 390},
})

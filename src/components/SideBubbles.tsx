/*
 * Places one picture at the left and one at the right edge of the area it fills, and nothing in
 * windows narrower than 1024. The dark flag switches both sources and both styles together,
 * because each picture has its own size and position.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import formLeft from '@/_assets/images/form-bubble-left.svg'
import formRight from '@/_assets/images/form-bubble-right.svg'
import startLeft from '@/_assets/images/start-bubble-left.svg'
import startRight from '@/_assets/images/start-bubble-right.svg'
import {Picture} from './Picture'

/** Two speech bubbles at the edges of a desktop window, behind a narrow column. */
export function SideBubbles({dark = false}: {dark?: boolean}) {
  const {width} = useWindowDimensions()
  // The width is read anew when the window changes, so the pictures come and go with resizing; at
  // exactly 1024 they show.
  if (width < 1024) return null
  return (
    <View style={styles.ground}>
      <Picture
        source={dark ? startLeft : formLeft}
        style={dark ? styles.startLeft : styles.formLeft}
      />
      <Picture
        source={dark ? startRight : formRight}
        style={dark ? styles.startRight : styles.formRight}
      />
    </View>
  )
}

/**
 * The ground covers its whole parent, so without pointerEvents none it could catch presses meant
 * for the content.
 */
const styles = StyleSheet.create({
  ground: {position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none'},
  startLeft: {position: 'absolute', left: 0, top: '13%', width: 306, height: 374},
  startRight: {position: 'absolute', right: 0, bottom: 0, width: 306, height: 390},
  formLeft: {position: 'absolute', left: 0, bottom: 0, width: 226, height: 270},
  formRight: {position: 'absolute', right: 0, bottom: 0, width: 206, height: 380},
})

import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Svg, {Path} from 'react-native-svg'

import {isWeb} from '@/core/device/platform'
import {useTheme} from '@/core/theme/ThemeProvider'

const desktop = 1024

/** Two pale bubbles beside the form, where a wide window leaves the room. */
export function FormBackground() {
  const {LighterColor2} = useTheme()
  const [isWide, setWide] = useState(false)
  if (!isWeb) return null

  return (
    <View
      aria-hidden
      style={styles.layer}
      onLayout={({nativeEvent}) => setWide(nativeEvent.layout.width >= desktop)}
    >
      {isWide && (
        <>
          <Svg width={226} height={262} style={styles.left}>
            <Path
              fill={LighterColor2}
              d="M0 0h130a96 96 0 0 1 96 96v10a96 96 0 0 1-96 96H84L0 262z"
            />
          </Svg>
          <Svg width={206} height={358} style={styles.right}>
            <Path
              fill={LighterColor2}
              d="M206 0h-96A110 110 0 0 0 0 110v72a110 110 0 0 0 110 110h30l66 66z"
            />
          </Svg>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, overflow: 'hidden'},
  left: {position: 'absolute', left: 0, bottom: 8},
  right: {position: 'absolute', right: 0, bottom: 22},
})

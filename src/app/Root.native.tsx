import {type ReactNode, useContext} from 'react'
import {StyleSheet, View} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
} from 'react-native-safe-area-context'

import {isAndroid} from '@/core/device/platform'
import {noteTouch} from '@/core/device/still-hands'
import {DravonelWhite} from '@/core/theme/colors'

/** The phone's other bars are lower, and the app shows through them. */
const heightOfButtons = 40

/** Android's row of buttons hides what lies beneath it, so the app ends there. On a phone on its side it stands beside it. */
function BesideButtons({children}: {children: ReactNode}) {
  const insets = useContext(SafeAreaInsetsContext)
  const taken = (inset = 0) => (isAndroid && inset >= heightOfButtons ? inset : 0)
  const bottom = taken(insets?.bottom)
  const left = taken(insets?.left)
  const right = taken(insets?.right)

  return (
    <View style={[styles.root, {paddingBottom: bottom, paddingLeft: left, paddingRight: right}]}>
      <SafeAreaInsetsContext
        value={
          insets && {
            top: insets.top,
            bottom: insets.bottom - bottom,
            left: insets.left - left,
            right: insets.right - right,
          }
        }
      >
        {children}
      </SafeAreaInsetsContext>
    </View>
  )
}

export const Root = ({children}: {children: ReactNode}) => (
  <GestureHandlerRootView style={styles.root} onTouchStart={noteTouch} onTouchEnd={noteTouch}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <BesideButtons>{children}</BesideButtons>
    </SafeAreaProvider>
  </GestureHandlerRootView>
)

const styles = StyleSheet.create({root: {flex: 1, backgroundColor: DravonelWhite}})

import type {ReactNode} from 'react'
import {SafeAreaProvider} from 'react-native-safe-area-context'

const unknown = {
  insets: {top: 0, bottom: 0, left: 0, right: 0},
  frame: {x: 0, y: 0, width: 0, height: 0},
}

/** The browser needs no root for gestures, and its library is heavy. */
export const Root = ({children}: {children: ReactNode}) => (
  <SafeAreaProvider initialMetrics={unknown}>{children}</SafeAreaProvider>
)

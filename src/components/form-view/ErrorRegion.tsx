import type {ReactNode} from 'react'
import {View} from 'react-native'

/**
 * Announces a field's error. It is always there, because screen readers announce only what changes inside a region
 * that they know, and Android leaves out views that may collapse.
 */
export const ErrorRegion = ({children}: {children: ReactNode}) => (
  <View aria-live="polite" collapsable={false}>
    {children}
  </View>
)

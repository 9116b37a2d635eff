import {Modal} from 'react-native'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'

import type {LayerProps} from './layer-props'

export const Layer = ({hasLeft, onClosed, label, onRequestClose, children}: LayerProps) => (
  <Modal
    visible={!hasLeft}
    onDismiss={onClosed}
    transparent
    statusBarTranslucent
    // Or an iPhone that is held sideways would turn the app upright.
    supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
    animationType="none"
    aria-label={label}
    onRequestClose={onRequestClose}
  >
    {/* Its window is higher than a screen, which can have other bars at its foot. */}
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
  </Modal>
)

import {Modal} from 'react-native'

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
    {children}
  </Modal>
)

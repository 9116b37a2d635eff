import {Modal} from 'react-native'

import type {LayerProps} from './layer-props'

export const Layer = ({label, onRequestClose, children}: LayerProps) => (
  <Modal
    visible
    transparent
    statusBarTranslucent
    animationType="none"
    aria-label={label}
    onRequestClose={onRequestClose}
  >
    {children}
  </Modal>
)

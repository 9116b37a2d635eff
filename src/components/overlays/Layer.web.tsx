import {useEffect, useRef, useState} from 'react'
import {createPortal} from 'react-dom'
import {StyleSheet, View} from 'react-native'

import {NoOutlineInWeb} from '@/core/theme/sizes'
import {closeOnBack} from '@/navigation/browser-back'
import {keepFocusIn, rememberFocus} from './keep-focus-in'
import type {LayerProps} from './layer-props'

/** Lies over the page, which can't be used as long as the layer is open. */
export function Layer({isOpen, label, onRequestClose, children}: LayerProps) {
  const element = useRef<View>(null)
  useState(rememberFocus)
  const close = useRef(onRequestClose)
  close.current = onRequestClose

  useEffect(() => {
    if (isOpen) return closeOnBack(() => close.current())
  }, [isOpen])

  useEffect(() => {
    if (isOpen) return keepFocusIn(element.current as unknown as HTMLElement)
  }, [isOpen])

  return createPortal(
    <View
      ref={element}
      role="dialog"
      aria-modal
      aria-label={label}
      // The focus starts here, so that a stray Enter presses nothing.
      tabIndex={-1}
      style={styles.layer}
    >
      {children}
    </View>,
    document.body,
  )
}

const styles = StyleSheet.create({
  layer: {position: 'fixed' as never, inset: 0, zIndex: 1, ...NoOutlineInWeb},
})

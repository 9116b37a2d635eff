import {createContext, type ReactNode, useContext, useRef, useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import {BottomSheet} from '@/components/overlays/BottomSheet'
import {CurtainBar} from '@/components/overlays/CurtainBar'
import {SafeAreaFoot, useIsKeyboardOpen, useSafeAreaTop} from '@/components/safe-area'
import {isIphoneWithNotch, isWeb} from '@/core/device/platform'
import {DravonelWhite, Transparent} from '@/core/theme/colors'
import {SheetShadow} from '@/core/theme/shadows'
import {useIsWide} from '@/navigation/useIsWide'
import {useReturningFocus} from '@/navigation/useReturningFocus'

const Closing = createContext(() => {})
/** For what lies in a sheet: lets it slide out, and then tells the screen. */
export const useCloseModal = () => useContext(Closing)

interface Props {
  onClose: () => void
  closeOnSwipe?: boolean
  /** Whatever it holds: a search field must not move while somebody types in it. */
  keepsHeight?: boolean
  /** What the sheet is for, in words for screen readers. */
  label?: string
  children: ReactNode
}

/** A panel over the screen, there for as long as the screen mounts it. */
export function Modal({onClose, closeOnSwipe, keepsHeight, label, children}: Props) {
  const {height} = useWindowDimensions()
  // The bar above it stays clear of the status bar.
  const clearHeight = height - useSafeAreaTop() - 24
  const maxHeight = Math.min(height * (isIphoneWithNotch() ? 0.9 : 0.95), clearHeight)
  const isWide = useIsWide()
  const isKeyboardOpen = useIsKeyboardOpen()
  const [isOpen, setOpen] = useState(true)

  const close = () => setOpen(false)
  const onHidden = () => {
    onClose()
    // A screen that keeps the sheet mounted gets it back.
    setOpen(true)
  }

  return (
    <BottomSheet
      visible={isOpen}
      onClose={close}
      onHidden={onHidden}
      closeOnSwipe={closeOnSwipe}
      label={label}
    >
      <CurtainBar />
      <View
        style={[
          styles.panel,
          isWide && styles.panelWide,
          keepsHeight
            ? {height: maxHeight}
            : {minHeight: isKeyboardOpen ? 0 : height * 0.6, maxHeight},
        ]}
      >
        <View style={styles.content}>
          <Closing value={close}>{children}</Closing>
        </View>
        <SafeAreaFoot room={40} />
      </View>
    </BottomSheet>
  )
}

/** What a sheet begins with. It stays beneath what is opened from it: one comes back to the same place. */
export function FirstStep({isOpen, children}: {isOpen: boolean; children: ReactNode}) {
  const view = useRef<View>(null)
  useReturningFocus(view, isOpen)
  return (
    <View ref={view} inert={!isOpen} style={isOpen ? styles.content : styles.beneath}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: Transparent,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: DravonelWhite,
    boxShadow: SheetShadow,
  },
  panelWide: {marginHorizontal: 32},
  beneath: {display: 'none'},
  content: {width: '100%', ...(isWeb ? {flex: 1} : {flexShrink: 1})},
})

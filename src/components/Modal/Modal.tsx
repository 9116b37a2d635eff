import {type ReactNode, useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import {BottomSheet} from '@/components/overlays/BottomSheet'
import {CurtainBar} from '@/components/overlays/CurtainBar'
import {isIphoneWithNotch, isWeb} from '@/core/device/platform'
import {DravonelWhite, Transparent} from '@/core/theme/colors'

interface Props {
  onClose: () => void
  closeOnSwipe?: boolean
  /** What the sheet is for, in words for screen readers. */
  label?: string
  children: ReactNode
}

/** A panel over the screen, there for as long as the screen mounts it. */
export function Modal({onClose, closeOnSwipe, label, children}: Props) {
  const {height} = useWindowDimensions()
  const [isOpen, setOpen] = useState(true)

  const onHidden = () => {
    onClose()
    // A screen that keeps the sheet mounted gets it back.
    setOpen(true)
  }

  return (
    <BottomSheet
      visible={isOpen}
      onClose={() => setOpen(false)}
      onHidden={onHidden}
      closeOnSwipe={closeOnSwipe}
      label={label}
    >
      <CurtainBar />
      <View
        style={[
          styles.panel,
          {minHeight: height * 0.6, maxHeight: height * (isIphoneWithNotch() ? 0.9 : 0.95)},
        ]}
      >
        <View style={styles.content}>{children}</View>
      </View>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: Transparent,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: DravonelWhite,
    boxShadow: '0 -8px 32px rgba(35, 41, 72, 0.18)',
  },
  content: {width: '100%', ...(isWeb ? {flex: 1} : {flexShrink: 1})},
})

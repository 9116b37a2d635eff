import {type ReactNode, useRef, useState} from 'react'
import {Animated, type GestureResponderEvent, PanResponder, StyleSheet} from 'react-native'

import {AboveKeyboard} from '@/components/AboveKeyboard'
import {Pressable} from '@/components/controls/Pressable'
import {useSafeAreaTop} from '@/components/safe-area'
import {isMobileOrTabletWeb, isNative, isWeb} from '@/core/device/platform'
import {BlackOpacity50} from '@/core/theme/colors'
import {Overlay} from './Overlay'

interface Props {
  visible: boolean
  onClose: () => void
  onHidden?: () => void
  closeOnBackdrop?: boolean
  closeOnSwipe?: boolean
  label?: string
  /** Draws the panel as well: the sheet itself has no look. */
  children: ReactNode
}

/** In the browser the sheet would move while its content scrolls back up. Phones know to do one of them. */
const isScrolled = ({target}: GestureResponderEvent) => {
  if (!isWeb) return false
  for (let node = target as unknown as Element | null; node; node = node.parentElement) {
    if (node.scrollTop > 0) return true
  }
  return false
}

/** The finger's way down moves the sheet; far or fast enough, it closes. A mouse selects text instead. */
const useSwipe = (isEnabled: boolean, onClose: () => void) => {
  const [offset] = useState(() => new Animated.Value(0))
  const latest = useRef({isEnabled, onClose})
  latest.current = {isEnabled: isEnabled && (isNative || isMobileOrTabletWeb), onClose}

  const [{panHandlers}] = useState(() => {
    const comeBack = () =>
      Animated.timing(offset, {toValue: 0, duration: 200, useNativeDriver: isNative}).start()
    return PanResponder.create({
      onMoveShouldSetPanResponder: (event, {dx, dy}) =>
        latest.current.isEnabled && dy > 16 && dy > Math.abs(dx) && !isScrolled(event),
      onPanResponderMove: (_, {dy}) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, {dy, vy}) => {
        if (dy > 80 || vy > 0.8) latest.current.onClose()
        else comeBack()
      },
      onPanResponderTerminate: comeBack,
    })
  })
  return {offset, panHandlers}
}

/** Rises from the lower edge, over the dimmed screen and above the keyboard. */
export function BottomSheet({
  visible,
  onClose,
  onHidden,
  closeOnBackdrop = true,
  closeOnSwipe = true,
  label,
  children,
}: Props) {
  const {offset, panHandlers} = useSwipe(closeOnSwipe, onClose)

  const onGone = () => {
    offset.setValue(0)
    onHidden?.()
  }

  return (
    <Overlay
      visible={visible}
      ground={BlackOpacity50}
      label={label}
      onRequestClose={onClose}
      onHidden={onGone}
    >
      <AboveKeyboard style={[styles.fill, {paddingTop: useSafeAreaTop()}]}>
        {/* No button: Escape does the same for the keyboard. */}
        <Pressable
          accessible={false}
          tabIndex={-1}
          testID="backdrop"
          disabled={!closeOnBackdrop}
          onPress={onClose}
          style={styles.ground}
        />
        <Animated.View {...panHandlers} style={[styles.sheet, {transform: [{translateY: offset}]}]}>
          {children}
        </Animated.View>
      </AboveKeyboard>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  fill: {flex: 1, justifyContent: 'flex-end'},
  ground: {...StyleSheet.absoluteFill, cursor: 'auto'},
  /** A high panel gives way to the keyboard. */
  sheet: {flexShrink: 1},
})

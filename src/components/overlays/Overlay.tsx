import {type ReactNode, useCallback, useEffect, useRef, useState} from 'react'
import {Animated, Easing, StyleSheet, useWindowDimensions} from 'react-native'
import {isIOS, isNative} from '@/core/device/platform'
import {isMotionReduced} from '@/core/device/reduced-motion'
import {Layer} from './Layer'

interface Props {
  visible: boolean
  /** Colour of the ground that dims the app. */
  ground: string
  /** What the layer is for, in words for screen readers. */
  label?: string
  /** Escape, or the phone's or the browser's back button. */
  onRequestClose: () => void
  /** Called once the layer has slid out, and nothing stands in the way of another. */
  onHidden?: () => void
  children: ReactNode
}

const arriving = Easing.bezier(0.2, 0, 0, 1)
const leaving = Easing.bezier(0.4, 0, 1, 1)

/** A layer over the whole app. It slides in from below, keeps the focus inside, and gives it back when it is gone. */
export function Overlay({visible, ground, label, onRequestClose, onHidden, children}: Props) {
  const {height} = useWindowDimensions()
  const [phase, setPhase] = useState<'hidden' | 'shown' | 'left'>(visible ? 'shown' : 'hidden')
  if (visible && phase !== 'shown') setPhase('shown')
  const isShown = phase === 'shown'
  const [progress] = useState(() => new Animated.Value(0))
  const whenHidden = useRef(onHidden)
  whenHidden.current = onHidden

  const hide = useCallback(() => {
    setPhase('hidden')
    whenHidden.current?.()
  }, [])

  useEffect(() => {
    if (!isShown) return
    const duration = isMotionReduced() ? 120 : visible ? 300 : 200
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration,
      easing: visible ? arriving : leaving,
      useNativeDriver: isNative,
    })
    animation.start(({finished}) => {
      if (!finished || visible) return
      // An iPhone still has to close the layer's window, and would close what opens meanwhile, too.
      if (isIOS) setPhase('left')
      else hide()
    })
    return () => animation.stop()
  }, [visible, isShown, progress, hide])

  if (phase === 'hidden') return null
  return (
    <Layer
      isOpen={visible}
      hasLeft={phase === 'left'}
      label={label}
      onRequestClose={onRequestClose}
      onClosed={() => {
        // Unless it has been opened again.
        if (phase === 'left') hide()
      }}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, {backgroundColor: ground, opacity: progress}]}
      />
      <Animated.View
        // A second press must not act on what is leaving.
        pointerEvents={visible ? 'auto' : 'none'}
        style={[
          styles.content,
          isMotionReduced()
            ? {opacity: progress}
            : {
                transform: [
                  {
                    translateY: progress.interpolate({
                      inputRange: [0, 1],
                      outputRange: [height, 0],
                    }),
                  },
                ],
              },
        ]}
      >
        {children}
      </Animated.View>
    </Layer>
  )
}

const styles = StyleSheet.create({content: {flex: 1}})

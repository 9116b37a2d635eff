/*
 * Shows a picture that can be enlarged: on iOS a scroll view does the work, elsewhere touches and
 * the mouse wheel do. Both of those hand an updater to the same state setter, the updater asks the
 * functions of zoom.ts for the next state, and its scale and offset become a transform. Points are
 * counted from the middle of the window, not of the view, so the sums fit a view that fills the
 * window.
 */
import {useEffect, useRef, useState} from 'react'
import {
  Dimensions,
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  PanResponder,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'

import {isIOS, isWeb} from '@/core/device/platform'
import {followFingers, type Point, unzoomed, type Zoom, zoomAround} from './zoom'

interface Props {
  sourceFile: ImageSourcePropType
  onError: () => void
}

const Picture = ({sourceFile, onError}: Props) => (
  <Image source={sourceFile} onError={onError} resizeMode="contain" style={styles.picture} />
)

/** iOS zooms whatever scrolls. */
const GestureEnabledImageIos = (props: Props) => (
  <ScrollView maximumZoomScale={3} contentContainerStyle={styles.growing}>
    <Picture {...props} />
  </ScrollView>
)

/**
 * Asked anew at each call, so that a turned phone or a resized window counts from the next gesture
 * on.
 */
const frame = () => Dimensions.get('window')

/** A place on the screen, seen from its middle. */
const fromMiddle = (x: number, y: number): Point => ({
  x: x - frame().width / 2,
  y: y - frame().height / 2,
})

const fingersOf = ({nativeEvent}: GestureResponderEvent) =>
  nativeEvent.touches.map(({pageX, pageY}) => fromMiddle(pageX, pageY))

/** Two fingers zoom, one drags, two quick taps zoom in and back. */
const useFingers = (change: (next: (zoom: Zoom) => Zoom) => void) => {
  // The initialiser runs once, so both variables outlive each drawing. It also keeps the first
  // change function for good, which works because a state setter stays the same.
  const [{panHandlers}] = useState(() => {
    let before: Point[] = []
    let lastTap = 0
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: event => {
        before = fingersOf(event)
        const [at] = before
        const isSecondTap = Date.now() - lastTap < 300
        // Zero after a pair, so that a third quick tap starts a new pair instead of zooming once
        // more.
        lastTap = isSecondTap ? 0 : Date.now()
        if (at && isSecondTap)
          change(zoom => (zoom.scale > 1 ? unzoomed : zoomAround(zoom, 2, at, frame())))
      },
      onPanResponderMove: event => {
        // Both are held in constants, because React may run the updater after the next line has
        // overwritten the earlier fingers.
        const [from, to] = [before, fingersOf(event)]
        before = to
        change(zoom => followFingers(zoom, from, to, frame()))
      },
    })
  })
  return panHandlers
}

/** The mouse wheel; two fingers on a touchpad arrive as one, too. */
const useWheel = (change: (next: (zoom: Zoom) => Zoom) => void) => {
  const view = useRef<View>(null)
  useEffect(() => {
    if (!isWeb) return
    const element = view.current as unknown as HTMLElement
    const onWheel = (event: WheelEvent) => {
      event.preventDefault()
      const at = fromMiddle(event.clientX, event.clientY)
      // The exponent makes equal turns to and fro cancel out within the limits: a deltaY of -100
      // enlarges by about 1.4, and 100 divides by the same.
      change(zoom => zoomAround(zoom, Math.exp(-event.deltaY / 300), at, frame()))
    }
    // A passive listener couldn't prevent the default, and the page would scroll or zoom along.
    element.addEventListener('wheel', onWheel, {passive: false})
    return () => element.removeEventListener('wheel', onWheel)
  }, [change])
  return view
}

function GestureEnabledImageAndroid(props: Props) {
  const [{scale, x, y}, setZoom] = useState(unzoomed)
  const panHandlers = useFingers(setZoom)
  const view = useWheel(setZoom)
  return (
    <View ref={view} {...panHandlers} style={styles.frame}>
      <View style={[styles.picture, {transform: [{translateX: x}, {translateY: y}, {scale}]}]}>
        <Picture {...props} />
      </View>
    </View>
  )
}

export const ZoomableImage = isIOS ? GestureEnabledImageIos : GestureEnabledImageAndroid

const styles = StyleSheet.create({
  growing: {flexGrow: 1},
  frame: {flex: 1, overflow: 'hidden', touchAction: 'none', userSelect: 'none'},
  picture: {width: '100%', height: '100%'},
})

import {useEffect, useRef, useState} from 'react'
import {PanResponder, StyleSheet, View} from 'react-native'

import {Cerulean, DravonelWhite} from '@/core/theme/colors'
import {type Corner, type Frame, moveFrame, pullCorner, type Size} from './crop-frame'

interface Props {
  label: string
  frame: Frame
  picture: Size
  ratio?: number
  onChange: (frame: Frame) => void
}

const corners: Corner[] = [
  {x: -1, y: -1},
  {x: 1, y: -1},
  {x: -1, y: 1},
  {x: 1, y: 1},
]

/** Tells how far the pointer has gone since it was pressed, with the frame of that moment. */
const useDrag = (frame: Frame, onDrag: (start: Frame, x: number, y: number) => void) => {
  const latest = useRef({frame, onDrag})
  latest.current = {frame, onDrag}
  const [{panHandlers}] = useState(() => {
    let start = frame
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        start = latest.current.frame
      },
      onPanResponderMove: (_, {dx, dy}) => latest.current.onDrag(start, dx, dy),
    })
  })
  return panHandlers
}

const thirds = ['33.3%', '66.6%'] as const
const step = 10
const keys: Record<string, [number, number]> = {
  ArrowLeft: [-step, 0],
  ArrowRight: [step, 0],
  ArrowUp: [0, -step],
  ArrowDown: [0, step],
}

/** The bright part of a picture: it is moved by itself, and pulled at its corners. */
export function CropFrame({label, frame, picture, ratio, onChange}: Props) {
  const drag = useDrag(frame, (start, x, y) => onChange(moveFrame(start, x, y, picture)))
  const element = useRef<View>(null)
  useEffect(() => element.current?.focus(), [])

  const onKeyDown = (event: {key: string; preventDefault: () => void}) => {
    const way = keys[event.key]
    const growth = {'+': step, '=': step, '-': -step}[event.key]
    if (!way && !growth) return
    event.preventDefault()
    if (way) onChange(moveFrame(frame, ...way, picture))
    else if (growth) onChange(pullCorner(frame, {x: 1, y: 1}, growth, growth, picture, ratio))
  }

  return (
    <View
      {...drag}
      {...{onKeyDown}}
      ref={element}
      tabIndex={0}
      role="group"
      aria-label={label}
      style={[
        styles.frame,
        {left: frame.x, top: frame.y, width: frame.width, height: frame.height},
      ]}
    >
      {thirds.map(place => (
        <View key={place} style={[styles.line, {left: place, top: 0, bottom: 0, width: 1}]} />
      ))}
      {thirds.map(place => (
        <View key={place} style={[styles.line, {top: place, left: 0, right: 0, height: 1}]} />
      ))}
      {corners.map(corner => (
        <Handle
          key={`${corner.x} ${corner.y}`}
          corner={corner}
          frame={frame}
          onPull={(start, x, y) => onChange(pullCorner(start, corner, x, y, picture, ratio))}
        />
      ))}
    </View>
  )
}

interface HandleProps {
  corner: Corner
  frame: Frame
  onPull: (start: Frame, x: number, y: number) => void
}

const Handle = ({corner, frame, onPull}: HandleProps) => (
  <View
    {...useDrag(frame, onPull)}
    style={[
      styles.handle,
      corner.x < 0 ? {left: -reach} : {right: -reach},
      corner.y < 0 ? {top: -reach} : {bottom: -reach},
      {cursor: corner.x === corner.y ? 'nwse-resize' : 'nesw-resize'} as object,
    ]}
  >
    <View style={styles.dot} />
  </View>
)

/** Half of what a finger needs. */
const reach = 22

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    borderWidth: 2,
    borderColor: DravonelWhite,
    boxShadow: '0 0 0 9999px rgba(0, 0, 0, 0.55)',
    outlineColor: Cerulean,
    cursor: 'move' as 'pointer',
    touchAction: 'none',
  } as object,
  line: {position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.6)', pointerEvents: 'none'},
  handle: {
    position: 'absolute',
    width: 2 * reach,
    height: 2 * reach,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: {width: 16, height: 16, borderRadius: 8, backgroundColor: DravonelWhite},
})

/*
 * Checks the arithmetic of the zoom with plain numbers, without drawing anything. A helper applies
 * a zoom to a spot of the picture, so that a test can ask where the spot ends up.
 */
import {followFingers, unzoomed, type Zoom, zoomAround} from './zoom'

const frame = {width: 400, height: 800}

/** Where a spot of the picture, counted from its middle at natural size, shows in the frame. */
const shownAt = ({scale, x, y}: Zoom, spot: {x: number; y: number}) => ({
  x: x + spot.x * scale,
  y: y + spot.y * scale,
})

test('what lies under the pointer stays there while the picture grows', () => {
  // The first step gives an offset of -50 and 100, the second -80 and 160: both stay clear of the
  // edges, which would otherwise shift the spot.
  const face = {x: 100, y: -200}
  const once = zoomAround(unzoomed, 1.5, face, frame)
  const twice = zoomAround(once, 1.2, face, frame)
  expect(shownAt(twice, face).x).toBeCloseTo(face.x)
  expect(shownAt(twice, face).y).toBeCloseTo(face.y)
})

test.each([
  ['grows to three times at most', 10, 3],
  ['never gets smaller than the frame', 0.1, 1],
])('%s', (_, factor, scale) => {
  expect(zoomAround(unzoomed, factor, {x: 0, y: 0}, frame).scale).toBe(scale)
})

test('two parting fingers zoom, one drags up to the edge and no further', () => {
  const fingers = (distance: number) => [
    {x: -distance, y: 0},
    {x: distance, y: 0},
  ]
  const zoomed = followFingers(unzoomed, fingers(50), fingers(100), frame)
  expect(zoomed).toEqual({scale: 2, x: 0, y: 0})
  // At twice the size the picture can move 200 sideways and 400 up or down, so 30 stays and 9000
  // becomes 400.
  expect(followFingers(zoomed, [{x: 0, y: 0}], [{x: 30, y: 9000}], frame)).toEqual({
    scale: 2,
    x: 30,
    y: 400,
  })
})

test('a finger that joins or leaves moves nothing', () => {
  const one = [{x: 0, y: 0}]
  // The very same object is asked for, not just an equal one.
  expect(followFingers(unzoomed, one, [...one, {x: 90, y: 90}], frame)).toBe(unzoomed)
})

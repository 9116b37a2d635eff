/*
 * Checks the crop arithmetic on a picture of 600 by 400, whose centred square takes the full
 * height and so can only move sideways.
 */
import {largestFrame, moveFrame, pullCorner} from './crop-frame'

const picture = {width: 600, height: 400}
const square = {x: 100, y: 0, width: 400, height: 400}

test('begins with the largest part of the wished shape, from the middle', () => {
  expect(largestFrame(picture)).toEqual({x: 0, y: 0, width: 600, height: 400})
  expect(largestFrame(picture, 1)).toEqual(square)
  // At ratio 3 the full width of 600 allows a height of 200, which leaves 100 above and below.
  expect(largestFrame(picture, 3)).toEqual({x: 0, y: 100, width: 600, height: 200})
})

test('moves no further than the picture reaches', () => {
  // 100 + 500 is held at 600 - 400 = 200.
  expect(moveFrame(square, 500, 20, picture)).toEqual({...square, x: 200})
  expect(moveFrame(square, -500, -20, picture)).toEqual({...square, x: 0})
})

test.each([
  ['inwards', {x: 1, y: 1}, -100, -100, {x: 100, y: 0, width: 300, height: 300}],
  [
    'inwards at the other side',
    {x: -1, y: -1},
    100,
    100,
    {x: 200, y: 100, width: 300, height: 300},
  ],
  ['outside of the picture', {x: 1, y: 1}, 900, 900, square],
  ['to nothing', {x: 1, y: 1}, -900, -900, {x: 100, y: 0, width: 48, height: 48}],
] as const)('a square that is pulled %s stays one', (_, corner, x, y, expected) => {
  expect(pullCorner(square, corner, x, y, picture, 1)).toEqual(expected)
})

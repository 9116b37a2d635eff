/*
 * Samples the current text once a second for seven seconds over a film of 6000 ms; each letter of
 * the expected string is one sample.
 */
import {act, renderHook} from '@testing-library/react'

import {useTextAnimation} from './useTextAnimation'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {})

/**
 * Together 5000 ms, which leaves 1000 ms of the film. B stays the current text meanwhile, hence
 * three in a row.
 */
const two = [
  {text: 'A', durationMilliseconds: 2000},
  {text: 'B', durationMilliseconds: 3000},
]

// In tests the fades take no time, so each text is a second shorter.
test.each([
  ['come back with the film', two, 0, 'BBBABBB'],
  ['catch up with a film that already plays', two, 1000, 'BBABBBA'],
  ['stay when there is only one', [{text: 'A'}], 0, 'AAAAAAA'],
])('the texts %s', async (_, slides, position, expected) => {
  const {result} = renderHook(() => useTextAnimation(slides))
  let seen = ''
  act(() => result.current.onPlaybackStatusUpdate({isPlaying: true, position, duration: 6000}))
  for (let second = 1; second <= 7; second++) {
    await act(() => vi.advanceTimersByTimeAsync(1000))
    seen += result.current.currentText
  }
  expect(seen).toBe(expected)
})

import {act, render, screen} from '@testing-library/react'
import {Image} from 'react-native'

import {ScalableImage} from './ScalableImage'

test('a picture is measured once, but again after a failure', () => {
  const getSize = vi.spyOn(Image, 'getSize').mockImplementation((src, onSize, onFailure) => {
    if (src.includes('broken')) onFailure?.(new Error('404'))
    else onSize(800, 200)
  })
  const showTwice = (src: string) => {
    for (const _ of [1, 2]) {
      const {unmount} = render(<ScalableImage src={src} />)
      expect(screen.getByRole('presentation').getAttribute('src')).toBe(src)
      unmount()
    }
  }

  showTwice('/wide.png')
  expect(getSize).toHaveBeenCalledTimes(1)
  showTwice('/broken.png')
  expect(getSize).toHaveBeenCalledTimes(3)
})

test.each([
  ['soon gets the room that it needs', {width: 800, after: 100, room: 4, fit: 'cover'}],
  [
    'late leaves the text beneath where people read it',
    {width: 800, after: 2_000, room: 4 / 3, fit: 'contain'},
  ],
  [
    'late is as large as any, when it is high',
    {width: 100, after: 2_000, room: 1 / 2, fit: 'cover'},
  ],
])('a picture that comes %s', (name, {width, after, room, fit}) => {
  vi.useFakeTimers()
  vi.spyOn(Image, 'getSize').mockImplementation((_, onSize) => {
    setTimeout(() => onSize(width, 200), after)
  })
  const {container} = render(<ScalableImage src={`/${name}.png`} />)
  const place = container.firstElementChild as HTMLElement
  expect(Number(place.style.aspectRatio)).toBeCloseTo(4 / 3)
  act(() => vi.advanceTimersByTime(after))
  expect(Number(place.style.aspectRatio)).toBeCloseTo(room)
  expect(getComputedStyle(place.firstElementChild as Element).backgroundSize).toBe(fit)
})

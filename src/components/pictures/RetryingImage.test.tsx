import {act, fireEvent, render} from '@testing-library/react'

import {RetryingImage} from './RetryingImage'

test('a picture that couldn’t be had is asked for again, however often it fails', () => {
  vi.useFakeTimers()
  const requests: HTMLImageElement[] = []
  vi.spyOn(window, 'Image').mockImplementation(function ask() {
    const request = document.createElement('img')
    requests.push(request)
    return request
  })
  render(<RetryingImage source={{uri: '/walk.jpg'}} />)
  for (const [count, pause] of [0, 10_000, 20_000, 40_000].entries()) {
    act(() => vi.advanceTimersByTime(pause))
    expect(requests).toHaveLength(count + 1)
    fireEvent.error(requests.at(-1) as HTMLImageElement)
  }
})

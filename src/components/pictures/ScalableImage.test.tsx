import {render, screen} from '@testing-library/react'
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

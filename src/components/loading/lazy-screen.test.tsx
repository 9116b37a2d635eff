import {fireEvent, screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import type {ScreenProps} from '@/navigation/types'
import {lazyScreen} from './lazy-screen'

test('a screen that can’t be drawn can be tried again, and left', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  let isBroken = true
  const Screen = lazyScreen(async () => (_: ScreenProps) => {
    if (isBroken) throw new Error('Broken')
    return 'Whole again'
  })
  const navigation = {canGoBack: () => true, goBack: vi.fn()}
  await renderInApp(<Screen {...({navigation} as unknown as ScreenProps)} />)

  fireEvent.click(await screen.findByRole('button', {name: 'Take me back'}))
  expect(navigation.goBack).toHaveBeenCalled()
  isBroken = false
  fireEvent.click(screen.getByRole('button', {name: 'Error, tap to try again'}))
  screen.getByText('Whole again')
})

/*
 * Tests the right button of the header together with the action sheet that it may open. The header
 * and the sheet's host share one store, through which the tests also see whether the sheet counts
 * as open. With actions the button opens the sheet; without them it calls its own handler.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import {ActionSheetHost} from '@/components/overlays/ActionSheetHost'
import {noOps} from '@/core/async/do-nothing'
import {configureI18n, type TextKey} from '@/core/translate'
import {selectActionSheetOpen} from '@/state/action-sheet'
import {configureStore} from '@/state/store/store'
import {Header, type HeaderProps} from '.'

/**
 * Shared by all tests here, so a sheet that one of them left open would still be open in the next.
 */
const store = configureStore()
const isSheetOpen = () => selectActionSheetOpen(store.getState())

/**
 * The host has to be rendered, too: the header has the button, but the items appear in the host.
 */
const show = (props: HeaderProps) =>
  render(
    <Provider store={store}>
      <Header {...props} />
      <ActionSheetHost />
    </Provider>,
  )

beforeAll(() => {
  // No texts are found under this path, so each key is shown as it stands. That is why plain words
  // can serve as keys below.
  configureI18n('/no-texts/{lng}', noOps)
})

const pressRight = () => fireEvent.click(screen.getByTestId('headerRightButton1'))

test('the right button offers its actions, and the chosen one runs once the sheet counts as closed', () => {
  const rightOnPress = vi.fn()
  // The expectation sits inside the handler because the order matters: by the time the action
  // runs, the store must already say closed. An action that opens a sheet of its own could
  // otherwise have it closed again.
  const onDelete = vi.fn(() => expect(isSheetOpen()).toBe(false))
  show({
    rightTitle: 'More',
    rightOnPress,
    actionSheetItems: [
      {id: 'edit', translation: 'Edit it' as TextKey, onPress: noOps},
      {id: 'delete', translation: 'Delete it' as TextKey, onPress: onDelete, destructive: true},
      {id: 'cancel', translation: 'Leave it' as TextKey},
    ],
  })

  pressRight()
  expect(isSheetOpen()).toBe(true)
  fireEvent.click(screen.getByText('Delete it'))
  expect(onDelete).toHaveBeenCalledOnce()
  expect(screen.queryByText('Delete it')).toBeNull()
  // The button's own handler is left out as soon as there are actions.
  expect(rightOnPress).not.toHaveBeenCalled()
})

test('leaving the sheet does nothing, even when its last item could do something', async () => {
  // The last item gets a handler on purpose: Escape must not be taken for choosing that item.
  const onPress = vi.fn()
  show({
    rightTitle: 'More',
    actionSheetItems: [{id: 'cancel', translation: 'Leave it' as TextKey, onPress}],
  })

  pressRight()
  fireEvent.keyUp(document, {key: 'Escape'})
  // The sheet may take a moment to go away, so its disappearance is awaited.
  await waitFor(() => expect(screen.queryByText('Leave it')).toBeNull())
  expect(isSheetOpen()).toBe(false)
  expect(onPress).not.toHaveBeenCalled()
})

test('without actions the right button just acts', () => {
  const rightOnPress = vi.fn()
  // An empty list counts as no actions, so no empty sheet opens.
  show({rightTitle: 'Save', rightOnPress, actionSheetItems: []})
  pressRight()
  expect(rightOnPress).toHaveBeenCalledOnce()
})

test('a button that shows words is called by them, and not by what its icon would do', () => {
  // No icon is given, so the visible title wins over the label. A name that differs from the
  // visible words would confuse people who use voice control.
  show({rightTitle: 'Skip', rightLabel: 'Close'})
  expect(screen.getByRole('button', {name: 'Skip'})).toBeTruthy()
})

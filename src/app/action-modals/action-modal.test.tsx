/*
 * Drives a real modal through the app's container and store, and checks what its opener gets to
 * hear. The opener is a small screen that awaits the modal's outcome and passes the status to a
 * spy. setUp renders the container first and adds this screen beside it, so the opener can leave
 * and return while the container stays. The tests cover every listed way to end a modal, an answer
 * that comes too late, and presses on the backdrop.
 */
import {act, createEvent, fireEvent, screen, waitFor} from '@testing-library/react'
import type {SheetParams} from '@/components/action-modal/action-modal-props'
import {showActionModal} from '@/components/action-modal/show-action-modal'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {Button} from '@/components/controls/Button'
import {renderInApp} from '@/components/render-in-app'
import {selectActionModalState} from '@/state/action-modal'
import {resetApp} from '@/state/store/root-reducer'
import type {AppStore} from '@/state/store/store-access'
import {ActionModalContainer} from './ActionModalContainer'

interface Props {
  params?: SheetParams
  onEnd: (status: string) => void
}

function Screen({params, onEnd}: Props) {
  const showCreatePin = useShowActionModal('CreatePin')
  const open = async () => onEnd((await showCreatePin(params)).status)
  return <Button text="Open" onPress={open} />
}

/**
 * The store is reset before the opener appears, so no modal of an earlier test is still open in
 * it. The params go unchanged to the modal that the button opens.
 */
const setUp = async (params?: SheetParams) => {
  const onEnd = vi.fn()
  const {store, rerender} = await renderInApp(<ActionModalContainer />)
  act(() => store.dispatch(resetApp()))
  const leaveScreen = () => rerender(<ActionModalContainer />)
  const enterScreen = () =>
    rerender(
      <>
        <ActionModalContainer />
        <Screen params={params} onEnd={onEnd} />
      </>,
    )
  enterScreen()
  return {store, onEnd, leaveScreen, enterScreen}
}

/**
 * The content is fetched lazily, so the text has to be awaited. It is also the label of the button
 * that answer() presses.
 */
const open = async () => {
  fireEvent.click(screen.getByText('Open'))
  await screen.findByText('Create PIN code')
}
const close = () => fireEvent.click(screen.getByLabelText('Close'))
const answer = () => fireEvent.click(screen.getByText('Create PIN code'))

// Comparing the whole list of calls, as in [['cancelled']], also proves that the opener hears of
// the end just once. The response must then be gone from the store, where the next opener could
// take it for its own.
test.each<[string, string, (store: AppStore) => void]>([
  ['its button is pressed', 'responded', answer],
  ['it is closed', 'cancelled', close],
  ['another one opens', 'cancelled', ({dispatch}) => dispatch(showActionModal('About'))],
  ['the person is logged out', 'cancelled', ({dispatch}) => dispatch(resetApp())],
])('when %s, the opener hears "%s"', async (_, status, end) => {
  const {store, onEnd} = await setUp()
  await open()
  act(() => end(store))
  await waitFor(() => expect(onEnd.mock.calls).toEqual([[status]]))
  expect(selectActionModalState(store.getState()).response).toBeUndefined()
})

// The first opener is unmounted when the answer comes, so nobody takes it. The second one must
// hear only its own "cancelled", with no "responded" before it.
test('an answer whose opener has left does not answer the next modal', async () => {
  const {onEnd, leaveScreen, enterScreen} = await setUp()
  await open()
  leaveScreen()
  answer()
  enterScreen()
  await open()
  close()
  await waitFor(() => expect(onEnd.mock.calls).toEqual([['cancelled']]))
})

test.each([
  ['a press', {}, 1, 1],
  ['a press that may not close it', {disableBackdropClose: true}, 1, 0],
  ['the second half of the press that opened it', {}, 2, 0],
])('%s, beside the sheet', async (_, params, detail, closed) => {
  const {onEnd} = await setUp(params)
  await open()
  const backdrop = screen.getByTestId('backdrop')
  fireEvent.mouseDown(backdrop, {button: 0, buttons: 1})
  fireEvent.mouseUp(backdrop, {button: 0})
  await act(async () => {})
  // Closed before the click, it would leave that to what lies beneath.
  expect(onEnd).not.toHaveBeenCalled()
  // A click's detail counts the presses in a row: 2 is the second half of a double click, which
  // must not close what the first half opened. The pointerType isn't among the options of a mouse
  // event, so it is defined on the finished event.
  const click = createEvent.click(backdrop, {detail})
  Object.defineProperty(click, 'pointerType', {value: 'mouse'})
  fireEvent(backdrop, click)
  await act(async () => {})
  expect(onEnd).toHaveBeenCalledTimes(closed)
})

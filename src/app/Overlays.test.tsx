/*
 * Checks the overlays from outside, through the store, the event bus and the text on the screen. A
 * small button component plays the part of a screen that opens a menu; the tests differ in whether
 * the overlays are mounted before or after it is pressed.
 */
import {act, fireEvent, screen} from '@testing-library/react'

import {Button} from '@/components/controls/Button'
import {useActionSheet} from '@/components/overlays/useActionSheet'
import {renderInApp} from '@/components/render-in-app'
import {noOps} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {showAlertsViewer} from '@/state/alerts-viewer'
import {showAttachmentViewer} from '@/state/attachment-viewer'
import {Overlays} from './Overlays'

/**
 * The name in the menu's label lets one pattern find both this menu and the alert of the second
 * test.
 */
function Opener() {
  const showActionSheet = useActionSheet()
  const open = () => showActionSheet({options: ['Call Elsa', 'Cancel']}, noOps)
  return <Button text="Open" onPress={open} />
}

test('a menu that the first screen opens waits for the overlays', async () => {
  const {rerender} = await renderInApp(<Opener />)
  fireEvent.click(screen.getByText('Open'))
  // The opener is gone by the time the overlays mount, so the request for the menu has to outlive
  // the component that made it.
  rerender(<Overlays />)
  expect(screen.getByText('Call Elsa')).toBeDefined()
})

test('nothing that was open stays in view when the session ends', async () => {
  const {store} = await renderInApp(
    <>
      <Opener />
      <Overlays />
    </>,
  )
  fireEvent.click(screen.getByText('Open'))
  act(() => {
    store.dispatch(showAlertsViewer({title: 'Delete Elsa?', buttons: []}))
    store.dispatch(showAttachmentViewer({uri: '/elsa.jpg'}))
  })
  // The menu and the alert. The picture has no text to find, so the store answers for it at the
  // end.
  expect(screen.getAllByText(/Elsa/)).toHaveLength(2)

  // The same event that a logout sends; `act` lets the remounted overlays settle before the screen
  // is read.
  act(() => eventsService.emit('LOGGING_OUT'))
  expect(screen.queryAllByText(/Elsa/)).toEqual([])
  expect(store.getState().attachmentViewer.sourceFile).toBeNull()
})

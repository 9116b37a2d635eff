/*
 * Runs the alert dialog against a real store: pressing buttons, leaving with Escape, and where the
 * focus goes. The tests share one store, so each alert is taken down after its test.
 */
import {act, fireEvent, render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {type Alert, hideAlertsViewer, showAlertsViewer} from '@/state/alerts-viewer'
import {configureStore} from '@/state/store/store'
import {AlertsViewer} from './AlertsViewer'

const store = configureStore()
/**
 * Reads the title only, which `show` sets unless a test overrides it.
 */
const isRaised = () => Boolean(store.getState().alertsViewer.title)
const button = (name: string) => screen.getByRole('button', {name})
const pressEscape = () => fireEvent.keyUp(document, {key: 'Escape'})

const show = (alert: Partial<Alert>) => {
  render(
    <Provider store={store}>
      <input aria-label="behind" />
      <AlertsViewer />
    </Provider>,
  )
  // Focused before the alert is raised, so that there is a place for the focus to return to.
  screen.getByLabelText('behind').focus()
  act(() => {
    // What a test passes replaces the defaults whole: its `buttons` aren't merged with the "No"
    // button.
    store.dispatch(showAlertsViewer({title: 'Delete?', buttons: [{text: 'No'}], ...alert}))
  })
}

beforeAll(() => {
  configureI18n('/no-texts/{lng}', noOps)
})
afterEach(() => {
  act(() => store.dispatch(hideAlertsViewer()))
})

test('a button closes the alert and then acts', () => {
  // The expectation runs inside the handler, which proves that the store had already dropped the
  // alert when the button acted.
  const onPress = vi.fn(() => expect(isRaised()).toBe(false))
  const onDismiss = vi.fn()
  show({
    buttons: [
      {text: 'No', style: 'cancel'},
      {text: 'Delete', onPress},
    ],
    options: {cancelable: true, onDismiss},
  })
  fireEvent.click(button('Delete'))
  expect(onPress).toHaveBeenCalledOnce()
  expect(onDismiss).not.toHaveBeenCalled()
})

// The last column names the one callback that Escape should cause. Undefined means that the alert
// stays up and neither callback runs.
test.each([
  ['leaves an alert that may be left without an answer', true, undefined, 'dismissed'],
  ['stands for the button that cancels', false, 'cancel', 'pressed'],
  ['leaves a question about a loss without an answer', false, 'destructive', 'dismissed'],
  ['leaves no other alert', false, undefined, undefined],
] as const)('Escape %s', (_, cancelable, style, outcome) => {
  const done = vi.fn()
  show({
    buttons: [{text: 'No', style, onPress: () => done('pressed')}],
    options: {cancelable, onDismiss: () => done('dismissed')},
  })
  pressEscape()
  expect(isRaised()).toBe(!outcome)
  // Compares all calls, so a button that was pressed and also dismissed would fail.
  expect(done.mock.calls).toEqual(outcome ? [[outcome]] : [])
})

test('the alert takes the focus without a button that Enter would press, and gives it back as it closes', () => {
  show({})
  const page = screen.getByLabelText('behind')
  expect(document.activeElement).toBe(screen.getByRole('dialog'))
  // While the alert is up, the page behind lies within something inert and can't be reached.
  expect(page.closest('[inert]')).not.toBeNull()

  fireEvent.click(button('No'))
  expect(document.activeElement).toBe(page)
  expect(page.closest('[inert]')).toBeNull()
})

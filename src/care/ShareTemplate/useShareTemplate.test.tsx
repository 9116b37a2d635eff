/*
 * Runs the sheet's hook against the test backend to see what outlives a closed sheet. The map in
 * sheetWords carries entries from one opening to the next. After begin has signed in, chosen a
 * template and written into it, each test unmounts the hook, moves the clock and opens it again.
 */
import {act, cleanup, renderHook, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import type {MessageTemplate} from '@/api-clients/templates'
import {
  addFault,
  addScenario,
  forgetEverybody,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {Modal} from '@/components/Modal'
import {SheetWords} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {changeCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {useShareTemplate} from './useShareTemplate'

const onClose = vi.fn()
/**
 * Made once, outside the wrapper, so it outlives cleanup. A map made at each mount would leave the
 * second opening nothing to restore.
 */
const sheetWords = new Map()
const wrapper = ({children}: {children: ReactNode}) => (
  <Provider store={store}>
    <SheetWords value={sheetWords}>
      <Modal onClose={onClose}>{children}</Modal>
    </SheetWords>
  </Provider>
)
const open = () => renderHook(useShareTemplate, {wrapper}).result
const valuesOf = ({current}: ReturnType<typeof open>) =>
  current.template?.fields.map(({value}) => value)

/** Opens the sheet for a patient, chooses the clinic's template and writes into it. */
const begin = async () => {
  await forgetEverybody()
  sheetWords.clear()
  const {ann, harbour, elsa} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await addScenario({messageTemplates: [{workspace: harbour.uuid, title: 'Knee'}]})
  await signIn(ann, harbour)
  store.dispatch(changeCurrentContact({id: elsa.individualId} as Contact))

  // Date alone is faked; the timers that waitFor depends on keep running.
  vi.useFakeTimers({now: new Date('2027-01-19T14:30'), toFake: ['Date']})
  const sheet = open()
  const {choices} = await waitFor(() => {
    expect(sheet.current.choices.status).toBe('loaded')
    return sheet.current as {choices: {items: MessageTemplate[]}}
  })
  act(() => sheet.current.choose(assertNonNull(choices.items[0])))
  // The third field is the one to write in, as the first two are prefilled with the date and a
  // room.
  const reason = sheet.current.template?.fields[2]
  act(() => sheet.current.onChange(reason?.id ?? '', 'A stiff knee'))
  return {sheet, person: ann.id}
}

test('a template that was closed keeps what was entered, and begins with the present day again', async () => {
  const {sheet} = await begin()
  expect(valuesOf(sheet)?.slice(0, 3)).toEqual(['2027-01-19 14:30', 'Room 1', 'A stiff knee'])

  // Unmounting stands for closing the sheet. Two days pass, so a date restored from the map would
  // show as the 19th, while the text has to come back as it was.
  cleanup()
  vi.setSystemTime(new Date('2027-01-21T09:00'))
  const second = open()
  await waitFor(() =>
    expect(valuesOf(second)?.slice(0, 3)).toEqual(['2027-01-21 09:00', 'Room 1', 'A stiff knee']),
  )
})

test('a template that has arrived although its answer was lost does not wait to be shared again', async () => {
  const {sheet, person} = await begin()
  const path = 'sharedTemplatedMessages'
  // The POST loses its answer once, and the second fault makes chat and utilities answer 503 until
  // reconnect is called. With both in place the share cannot be confirmed, and the template stays
  // in the sheet.
  await addFault({path, method: 'POST', person, isLost: true, times: 1})
  const reconnect = await addFault({path: 'chat|utilities', person, status: 503})
  await act(async () => sheet.current.share())
  expect(sheet.current.template).toBeDefined()

  cleanup()
  await reconnect()
  vi.setSystemTime(new Date('2027-01-21T09:00'))
  open()
  // Nobody shares here: the reopened sheet has to find out by itself that the template has
  // arrived, and close.
  await waitFor(() => expect(onClose).toHaveBeenCalled())
  cleanup()
  const third = open()
  // Waiting for the list gives leftover entries time to come back. Had they stayed in the map, the
  // template would be open again, as in the test above.
  await waitFor(() => expect(third.current.choices.status).toBe('loaded'))
  expect(third.current.template).toBeUndefined()
})

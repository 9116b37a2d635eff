import {act, cleanup, renderHook, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import type {MessageTemplate} from '@/api-clients/templates'
import {addScenario, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {SheetWords} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {changeCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {useShareTemplate} from './useShareTemplate'

const sheetWords = new Map()
const wrapper = ({children}: {children: ReactNode}) => (
  <Provider store={store}>
    <SheetWords value={sheetWords}>{children}</SheetWords>
  </Provider>
)
const open = () => renderHook(useShareTemplate, {wrapper}).result
const valuesOf = ({current}: ReturnType<typeof open>) =>
  current.template?.fields.map(({value}) => value)

afterEach(() => vi.useRealTimers())

test('a template that was closed keeps what was entered, and begins with the present day again', async () => {
  await forgetEverybody()
  const {ann, harbour, elsa} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await addScenario({messageTemplates: [{workspace: harbour.uuid, title: 'Knee'}]})
  await signIn(ann, harbour)
  store.dispatch(changeCurrentContact({id: elsa.individualId} as Contact))

  vi.useFakeTimers({now: new Date('2027-01-19T14:30'), toFake: ['Date']})
  const first = open()
  const {choices} = await waitFor(() => {
    expect(first.current.choices.status).toBe('loaded')
    return first.current as {choices: {items: MessageTemplate[]}}
  })
  act(() => first.current.choose(assertNonNull(choices.items[0])))
  const reason = first.current.template?.fields[2]
  act(() => first.current.onChange(reason?.id ?? '', 'A stiff knee'))
  expect(valuesOf(first)?.slice(0, 3)).toEqual(['2027-01-19 14:30', 'Room 1', 'A stiff knee'])

  cleanup()
  vi.setSystemTime(new Date('2027-01-21T09:00'))
  const second = open()
  await waitFor(() =>
    expect(valuesOf(second)?.slice(0, 3)).toEqual(['2027-01-21 09:00', 'Room 1', 'A stiff knee']),
  )
})

import {forgetDrafts, type Place, draftPlace as place} from './drafts'
import {updateOrganization} from './login-state'
import {resetApp} from './store/root-reducer'
import {configureStore} from './store/store'

const {dispatch} = configureStore()
const enter = (uuid: string) => dispatch(updateOrganization({uuid, name: uuid}))
const read = (what: Place) => place(what).read()

afterEach(() => {
  forgetDrafts()
  dispatch(resetApp())
})

test('what was begun stays with its workspace and patient, and ends there, however late', () => {
  const [toPer, toElsa] = ['Per', 'Elsa'].map(about => ({what: 'note', about})) as [Place, Place]
  enter('harbour')
  const draft = place(toPer)
  draft.keep('Rest, and')
  expect([read(toPer), read(toElsa)]).toEqual(['Rest, and', undefined])

  enter('hills')
  expect(read(toPer)).toBeUndefined()
  place(toPer).keep('Walk')
  draft.keep()
  expect(read(toPer)).toBe('Walk')
  enter('harbour')
  expect(read(toPer)).toBeUndefined()
})

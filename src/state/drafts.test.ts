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

const note = {what: 'note', about: 'Per'}

test.each([
  ['another text there leaves this one', ['Rest', 'W', 'Walk', ''], 'Rest'],
  ['what was gone on with and sent there is done', ['Rest', 'Rest!', 'Rest', ''], undefined],
  ['what was sent there is done', ['Rest', ''], undefined],
  ['what is written there can be gone on with here', ['', 'Walk'], 'Walk'],
])('two tabs: %s', (_, texts, left) => {
  enter('harbour')
  const name = [undefined, 'harbour', 'note', 'Per'].join(':')
  place(note).keep(texts[0])
  for (const [index, text] of texts.slice(1).entries()) {
    const [oldValue, newValue] = [texts[index], text].map(stored =>
      JSON.stringify(stored ? {[name]: stored} : {}),
    )
    window.dispatchEvent(new StorageEvent('storage', {key: 'drafts', oldValue, newValue}))
  }
  expect(read(note)).toBe(left)
})

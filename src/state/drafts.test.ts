import {forgetDrafts, openDraft} from './drafts'
import {updateOrganization} from './login-state'
import {resetApp} from './store/root-reducer'
import {configureStore} from './store/store'

const {dispatch} = configureStore()
const enter = (uuid: string) => dispatch(updateOrganization({uuid, name: uuid}))
const open = (about: string) => openDraft<string>({what: 'note', about})

afterEach(() => {
  forgetDrafts()
  dispatch(resetApp())
})

test('what was begun waits for the next who opens the same form in the same workspace', () => {
  enter('harbour')
  const draft = open('Per')
  draft.hold()
  draft.keep('Rest, and')
  // It belongs to the form that is open.
  expect(open('Per').words).toBeUndefined()
  draft.release()

  expect([open('Per').words, open('Elsa').words]).toEqual(['Rest, and', undefined])
  enter('hills')
  expect(open('Per').words).toBeUndefined()
  enter('harbour')
  draft.end()
  expect(open('Per').words).toBeUndefined()
})

test.each([
  ['has other parts than the form', {message: 'Rest'}, {text: ''}, false],
  ['lacks a part that is new', {text: 'Rest'}, {text: '', guests: []}, false],
  ['was one text', 'Rest', {text: ''}, false],
  [
    'has parts of its own, and an emptied number',
    {text: 'Rest', page: 1},
    {text: '', minutes: 30},
    true,
  ],
])('a draft that %s', (_, written, initial, isKept) => {
  const draft = openDraft<unknown>({what: 'note'})
  draft.hold()
  draft.keep(written)
  draft.release()
  expect(openDraft<unknown>({what: 'note'}, initial).words).toEqual(isKept ? written : undefined)
})

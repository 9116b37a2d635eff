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

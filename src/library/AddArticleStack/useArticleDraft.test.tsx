import {act, renderHook, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {
  addScenario,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {noOps} from '@/core/async/do-nothing'
import {EDIT_MODE_EDIT} from '@/core/settings/constants'
import {selectEditingArticle} from '@/state/article'
import {useArticleDraft} from './useArticleDraft'

const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>

test('a post whose clinic is left while it is saved does not get into the other clinic', async () => {
  await forgetEverybody()
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  const {posts} = await addScenario({posts: [{workspace: harbour.uuid, title: 'Walks'}]})
  const articleId = `${posts[0]?.id}`
  await signIn(ann, harbour)
  const editor = renderHook(() => useArticleDraft({editMode: EDIT_MODE_EDIT, articleId}), {wrapper})
  await waitFor(() => expect(editor.result.current.phase).toBe('open'))
  act(() => {
    editor.result.current.change({body: 'For patients of the harbour'})
  })

  const answer = await holdAnswers({path: articleId, person: ann.id})
  const saving = expect(editor.result.current.bringUpToDate({})).rejects.toThrow(
    'Another workspace',
  )
  editor.unmount()
  const navigation = {navigate: noOps}
  const roleType = 'ORGANIZATION_REPRESENTATIVE'
  await switchOrg({dispatch: store.dispatch, navigation, roleType})(forest)
  await answer()
  await saving
  expect(selectEditingArticle(store.getState())).toBeUndefined()
})

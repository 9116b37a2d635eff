import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {useEffect} from 'react'
import {useDispatch, useStore} from 'react-redux'

import {deleteLocalFile} from '@/core/device/delete-local-file'
import {stackSettings} from '@/navigation/stack-settings'
import {clearUnsavedArticle, selectEditingArticle} from '@/state/article'
import type {RootState} from '@/state/store/root-reducer'
import {AddMedia} from './AddMedia'
import {EditContent} from './EditContent'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** Writing a post, and choosing its picture. What is written goes when both are left, in whatever way. */
export function AddArticleStack() {
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  useEffect(
    () => () => {
      const {mainImage, mainVideo} = selectEditingArticle(getState()) ?? {}
      for (const address of [mainImage, mainVideo]) {
        if (address?.startsWith('file://')) deleteLocalFile(address)
      }
      dispatch(clearUnsavedArticle())
    },
    [dispatch, getState],
  )
  return (
    <Navigator {...stackSettings}>
      <Screen name="EditContent" component={EditContent} />
      <Screen name="AddMedia" component={AddMedia} />
    </Navigator>
  )
}

import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {stackSettings} from '@/navigation/stack-settings'
import {clearUnsavedArticle} from '@/state/article'
import {AddMedia} from './AddMedia'
import {EditContent} from './EditContent'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** Writing a post, and choosing its picture. The store forgets what is written when both are left, in whatever way; a draft may keep it. */
export function AddArticleStack() {
  const dispatch = useDispatch()
  useEffect(
    () => () => {
      dispatch(clearUnsavedArticle())
    },
    [dispatch],
  )
  return (
    <Navigator {...stackSettings}>
      <Screen name="EditContent" component={EditContent} />
      <Screen name="AddMedia" component={AddMedia} />
    </Navigator>
  )
}

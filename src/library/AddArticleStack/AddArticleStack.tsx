import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {defaultNavigationOptions} from '@/navigation/linking'
import {screenLayout} from '@/navigation/screen-layout'
import {clearUnsavedArticle} from '@/state/article'
import {AddMedia} from './AddMedia'
import {EditContent} from './EditContent'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** Writing a post, and choosing its picture. What is written goes when both are left, in whatever way. */
export function AddArticleStack() {
  const dispatch = useDispatch()
  useEffect(
    () => () => {
      dispatch(clearUnsavedArticle())
    },
    [dispatch],
  )
  return (
    <Navigator
      screenLayout={screenLayout}
      screenOptions={{...defaultNavigationOptions, headerShown: false}}
    >
      <Screen name="EditContent" component={EditContent} />
      <Screen name="AddMedia" component={AddMedia} />
    </Navigator>
  )
}

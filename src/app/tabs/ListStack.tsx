import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import type {ComponentType} from 'react'

import {stackSettings} from '@/navigation/stack-settings'
import type {ScreenProps} from '@/navigation/types'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** A tab whose list has a name of its own, by which links and other screens open it. */
export const ListStack = ({name, list}: {name: string; list: ComponentType<ScreenProps>}) => (
  <Navigator {...stackSettings}>
    <Screen name={name} component={list} />
  </Navigator>
)

import type {ParamListBase, RouteProp} from '@react-navigation/native'
import type {StackNavigationProp} from '@react-navigation/stack'
import type {ComponentType} from 'react'

/** What a screen is given to move on with. */
export type Navigation = StackNavigationProp<ParamListBase>

/** All that code outside of any screen may do. */
export type NavigateOnly = {navigate: (name: string, params?: object) => void}

export interface ScreenProps<Params extends object = object> {
  navigation: Navigation
  route: RouteProp<Record<string, Params | undefined>>
}

/** Route name to screen. */
export type Routes = Record<string, ComponentType<ScreenProps>>

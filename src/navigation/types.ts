import type {ParamListBase} from '@react-navigation/native'
import type {StackNavigationProp} from '@react-navigation/stack'
import type {ReactNode} from 'react'

import type {Screens} from './screens'

export type ScreenName = keyof Screens

type Open = <Name extends ScreenName>(name: Name, params?: Screens[Name]) => void

/** What a screen is given to move on with. */
export type Navigation = Omit<
  StackNavigationProp<ParamListBase>,
  'navigate' | 'replace' | 'push'
> & {navigate: Open; replace: Open; push: Open}

/** All that code outside of any screen may do. */
export type NavigateOnly = {navigate: Open}

export interface ScreenProps<Name extends ScreenName = ScreenName> {
  navigation: Navigation
  route: {key: string; name: Name; params?: Screens[Name]}
}

/** The components of one navigator's screens. */
export type Routes<Group> = {
  [Name in keyof Group & ScreenName]: (props: ScreenProps<Name>) => ReactNode
}

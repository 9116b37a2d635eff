import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import type {ComponentProps, ComponentType, ReactNode} from 'react'

import {stackSettings} from './stack-settings'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

interface Props extends Pick<ComponentProps<typeof Navigator>, 'screenListeners'> {
  /** `Screens`, or several of them. The first is the one that it opens with. */
  screens: Record<string, (props: never) => ReactNode>
}

/** Shows one screen at a time, above those that it was opened from. */
export const Stack = ({screens, ...props}: Props) => (
  <Navigator {...stackSettings} {...props}>
    {Object.entries(screens).map(([name, component]) => (
      <Screen key={name} name={name} component={component as ComponentType} />
    ))}
  </Navigator>
)

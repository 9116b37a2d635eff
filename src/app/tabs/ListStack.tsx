import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import type {ComponentType} from 'react'
import {useSelector} from 'react-redux'

import {stackSettings} from '@/navigation/stack-settings'
import type {ScreenName, ScreenProps} from '@/navigation/types'
import {selectOrganizationUuid} from '@/state/login-state'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

interface Props<Name extends ScreenName> {
  name: Name
  list: ComponentType<ScreenProps<Name>>
}

/** A tab whose list has a name of its own, by which links and other screens open it. */
export function ListStack<Name extends ScreenName>({name, list: List}: Props<Name>) {
  const organizationId = useSelector(selectOrganizationUuid)
  return (
    <Navigator {...stackSettings}>
      <Screen name={name}>
        {/* What was searched for in one clinic isn't meant for the next. */}
        {props => <List key={organizationId} {...(props as ScreenProps<Name>)} />}
      </Screen>
    </Navigator>
  )
}

import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import type {ComponentType} from 'react'
import {useSelector} from 'react-redux'

import {stackSettings} from '@/navigation/stack-settings'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganizationUuid} from '@/state/login-state'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

interface Props {
  name: string
  list: ComponentType<ScreenProps>
}

/** A tab whose list has a name of its own, by which links and other screens open it. */
export function ListStack({name, list: List}: Props) {
  const organizationId = useSelector(selectOrganizationUuid)
  return (
    <Navigator {...stackSettings}>
      <Screen name={name}>
        {/* What was searched for in one clinic isn't meant for the next. */}
        {props => <List key={organizationId} {...props} />}
      </Screen>
    </Navigator>
  )
}

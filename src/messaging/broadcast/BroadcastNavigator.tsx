import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {useEffect} from 'react'
import {useSelector} from 'react-redux'

import {openTab} from '@/navigation/open-tab'
import {
  REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE,
  REPRESENTATIVES_BROADCAST_SELECT_CONTACTS,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import {stackSettings} from '@/navigation/stack-settings'
import type {ScreenProps} from '@/navigation/types'
import {selectBroadcast} from '@/state/broadcast'
import {DraftMessage} from './DraftMessage'
import {SelectContacts} from './SelectContacts'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** One message to many patients: first for whom, then what. */
export function BroadcastNavigator({navigation}: ScreenProps) {
  const {sent} = useSelector(selectBroadcast)

  useEffect(() => {
    // The Patients tab tells that it has been sent.
    if (sent && navigation.isFocused()) openTab(navigation, REPRESENTATIVES_PATIENTS)
  }, [sent, navigation])

  return (
    <Navigator {...stackSettings}>
      <Screen name={REPRESENTATIVES_BROADCAST_SELECT_CONTACTS} component={SelectContacts} />
      <Screen name={REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE} component={DraftMessage} />
    </Navigator>
  )
}

import {useEffect} from 'react'
import {useSelector} from 'react-redux'

import {openTab} from '@/navigation/open-tab'
import {
  REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE,
  REPRESENTATIVES_BROADCAST_SELECT_CONTACTS,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import {Stack} from '@/navigation/Stack'
import type {BroadcastScreens} from '@/navigation/screens'
import type {Routes, ScreenProps} from '@/navigation/types'
import {selectBroadcast} from '@/state/broadcast'
import {DraftMessage} from './DraftMessage'
import {SelectContacts} from './SelectContacts'

const screens: Routes<BroadcastScreens> = {
  [REPRESENTATIVES_BROADCAST_SELECT_CONTACTS]: SelectContacts,
  [REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE]: DraftMessage,
}

/** One message to many patients: first for whom, then what. */
export function BroadcastNavigator({navigation}: ScreenProps) {
  const {sent} = useSelector(selectBroadcast)

  useEffect(() => {
    // The Patients tab tells that it has been sent.
    if (sent && navigation.isFocused()) openTab(navigation, REPRESENTATIVES_PATIENTS)
  }, [sent, navigation])

  return <Stack screens={screens} />
}

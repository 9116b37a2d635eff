/*
 * Joins the two steps of a broadcast in one stack. The form is created above the stack and shared
 * through Broadcast, so the chosen contacts aren't lost when the person moves between the steps.
 */
import {
  REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE,
  REPRESENTATIVES_BROADCAST_SELECT_CONTACTS,
} from '@/navigation/route-names'
import {Stack} from '@/navigation/Stack'
import type {BroadcastScreens} from '@/navigation/screens'
import type {Routes, ScreenProps} from '@/navigation/types'
import {DraftMessage} from './DraftMessage'
import {SelectContacts} from './SelectContacts'
import {Broadcast, useBroadcastForm} from './useBroadcast'

const screens: Routes<BroadcastScreens> = {
  [REPRESENTATIVES_BROADCAST_SELECT_CONTACTS]: SelectContacts,
  [REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE]: DraftMessage,
}

/** One message to many patients: first for whom, then what. */
export const BroadcastNavigator = ({navigation}: ScreenProps) => (
  <Broadcast value={useBroadcastForm(navigation)}>
    <Stack screens={screens} />
  </Broadcast>
)

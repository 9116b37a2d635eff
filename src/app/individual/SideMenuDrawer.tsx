import {useDispatch} from 'react-redux'
import {HomeDrawer} from '@/app/side-menu/HomeDrawer'
import {fetchChatGroupsIndividual} from '@/backend/contacts/fetch-chat-groups'
import {useDataMessages, useReturn} from '@/backend/workspace/live-refresh'
import {INDIVIDUALS_TAB_BAR} from '@/navigation/route-names'
import type {Dispatch} from '@/state/store/store-access'
import {TabNavigator} from './TabNavigator'

export function SideMenuDrawer() {
  const dispatch = useDispatch<Dispatch>()
  // Of any workspace: the tab, the menu and its button count what hasn't been read.
  useDataMessages(
    ({eventType}) => eventType === 'CHAT_MESSAGE_EVENT' && fetchChatGroupsIndividual(dispatch),
  )
  useReturn(() => fetchChatGroupsIndividual(dispatch))
  return <HomeDrawer name={INDIVIDUALS_TAB_BAR} tabs={TabNavigator} />
}

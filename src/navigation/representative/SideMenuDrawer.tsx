import {REPRESENTATIVES_TAB_BAR} from '@/navigation/route-names'
import {HomeDrawer} from '@/navigation/side-menu/HomeDrawer'
import {TabNavigator} from './TabNavigator'
import {useDataMessageEventHandler} from './useDataMessageEventHandler'

export function SideMenuDrawer() {
  useDataMessageEventHandler()
  return <HomeDrawer name={REPRESENTATIVES_TAB_BAR} tabs={TabNavigator} />
}

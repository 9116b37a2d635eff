/*
 * Shows the representatives' tabs within the drawer, and handles data messages for as long as it
 * is mounted.
 */
import {HomeDrawer} from '@/app/side-menu/HomeDrawer'
import {REPRESENTATIVES_TAB_BAR} from '@/navigation/route-names'
import {TabNavigator} from './TabNavigator'
import {useDataMessageEventHandler} from './useDataMessageEventHandler'

export function SideMenuDrawer() {
  useDataMessageEventHandler()
  return <HomeDrawer name={REPRESENTATIVES_TAB_BAR} tabs={TabNavigator} />
}

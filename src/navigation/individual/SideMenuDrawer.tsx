import {INDIVIDUALS_TAB_BAR} from '@/navigation/route-names'
import {HomeDrawer} from '@/navigation/side-menu/HomeDrawer'
import {TabNavigator} from './TabNavigator'

export const SideMenuDrawer = () => <HomeDrawer name={INDIVIDUALS_TAB_BAR} tabs={TabNavigator} />

export {ComingScreen as SideMenuDrawer} from '@/components/ComingScreen'

export {ComingScreen as BroadcastNavigator} from '@/components/ComingScreen'

export {ComingScreen as BroadcastNavigator} from '@/components/loading/ComingScreen'

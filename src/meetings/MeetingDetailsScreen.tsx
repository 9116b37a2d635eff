export {ComingScreen as MeetingDetailsScreen} from '@/components/loading/ComingScreen'

export {ComingScreen as MeetingDetailsScreen} from '@/components/ComingScreen'

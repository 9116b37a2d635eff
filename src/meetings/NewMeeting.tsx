export {ComingScreen as NewMeeting} from '@/components/ComingScreen'

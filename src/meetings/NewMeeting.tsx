export {ComingScreen as NewMeeting} from '@/components/loading/ComingScreen'

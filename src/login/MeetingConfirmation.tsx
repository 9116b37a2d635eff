export {ComingScreen as MeetingConfirmation} from '@/components/ComingScreen'

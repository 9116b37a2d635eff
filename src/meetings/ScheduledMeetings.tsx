export {ComingScreen as ScheduledMeetings} from '@/components/ComingScreen'

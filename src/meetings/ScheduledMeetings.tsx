export {ComingScreen as ScheduledMeetings} from '@/components/loading/ComingScreen'

export {ComingScreen as ScheduleMessageDetails} from '@/components/ComingScreen'

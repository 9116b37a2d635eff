export {ComingScreen as ScheduleMessageDetails} from '@/components/loading/ComingScreen'

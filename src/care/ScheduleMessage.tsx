export {ComingPart as ScheduleMessage} from '@/components/loading/ComingPart'

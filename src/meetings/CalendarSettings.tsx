export {ComingScreen as CalendarSettings} from '@/components/loading/ComingScreen'

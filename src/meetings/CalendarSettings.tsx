export {ComingScreen as CalendarSettings} from '@/components/ComingScreen'

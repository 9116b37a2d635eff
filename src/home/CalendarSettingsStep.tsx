export {ComingScreen as CalendarSettingsStep} from '@/components/loading/ComingScreen'

export {ComingScreen as CalendarSettingsStep} from '@/components/ComingScreen'

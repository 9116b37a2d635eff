export {ComingScreen as AppOnboardingSelectRole} from '@/components/ComingScreen'

export {ComingScreen as AppOnboardingPatient} from '@/components/ComingScreen'

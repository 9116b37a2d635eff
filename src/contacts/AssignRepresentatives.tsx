export {ComingScreen as AssignRepresentatives} from '@/components/ComingScreen'

export {ComingScreen as AssignRepresentatives} from '@/components/loading/ComingScreen'

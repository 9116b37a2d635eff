export {ComingScreen as AddParticipants} from '@/components/ComingScreen'

export {ComingScreen as AddParticipants} from '@/components/loading/ComingScreen'

export {ComingScreen as InvitedRepresentatives} from '@/components/loading/ComingScreen'

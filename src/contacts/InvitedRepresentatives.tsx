export {ComingScreen as InvitedRepresentatives} from '@/components/ComingScreen'

export {ComingScreen as InviteMessage} from '@/components/loading/ComingScreen'

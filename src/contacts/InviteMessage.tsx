export {ComingScreen as InviteMessage} from '@/components/ComingScreen'

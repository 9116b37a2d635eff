export {ComingScreen as InviteRepresentative} from '@/components/loading/ComingScreen'

export {ComingScreen as InviteRepresentative} from '@/components/ComingScreen'

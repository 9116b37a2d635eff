export {ComingScreen as SetWorkspaceName} from '@/components/ComingScreen'

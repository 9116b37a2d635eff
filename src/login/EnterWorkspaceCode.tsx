export {ComingScreen as EnterWorkspaceCode} from '@/components/ComingScreen'

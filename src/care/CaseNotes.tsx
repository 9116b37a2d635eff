export {ComingScreen as CaseNotes} from '@/components/loading/ComingScreen'

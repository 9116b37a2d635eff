export {ComingScreen as CaseNotes} from '@/components/ComingScreen'

export {ComingScreen as CaseNotesEdit} from '@/components/loading/ComingScreen'

export {ComingScreen as CaseNotesEdit} from '@/components/ComingScreen'

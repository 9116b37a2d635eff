export {ComingScreen as CaseNotesPreview} from '@/components/ComingScreen'

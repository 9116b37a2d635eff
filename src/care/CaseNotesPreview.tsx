export {ComingScreen as CaseNotesPreview} from '@/components/loading/ComingScreen'

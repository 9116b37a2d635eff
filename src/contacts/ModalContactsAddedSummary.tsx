export {ComingPart as ModalContactsAddedSummary} from '@/components/loading/ComingPart'

export {ComingPart as ModalImportContacts} from '@/components/loading/ComingPart'

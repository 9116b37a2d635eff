export {ComingPart as ModalAllowAccessPhoneContacts} from '@/components/loading/ComingPart'

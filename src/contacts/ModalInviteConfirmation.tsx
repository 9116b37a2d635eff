export {ComingPart as ModalInviteConfirmation} from '@/components/loading/ComingPart'

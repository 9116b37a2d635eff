export {ComingPart as ModalHowToConnect} from '@/components/loading/ComingPart'

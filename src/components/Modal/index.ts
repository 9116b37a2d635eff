export {Modal, useCloseModal} from './Modal'
export {ModalHeader} from './ModalHeader'
export {Subtitle} from './Subtitle'

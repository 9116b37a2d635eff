export {FirstStep, Modal, useCloseModal} from './Modal'
export {ModalHeader} from './ModalHeader'
export {Subtitle} from './Subtitle'

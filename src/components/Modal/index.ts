export {Modal} from './Modal'
export {ModalHeader} from './ModalHeader'
export {Subtitle} from './Subtitle'

export {ContactItem} from './ContactItem'
export {ContactItemStyle} from './ContactItemStyle'
export {ContactItemWithMessageInfo} from './ContactItemWithMessageInfo'
export {SelectableContactItem} from './SelectableContactItem'

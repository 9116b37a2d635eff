export {Header} from './Header'
export {HeaderStyle} from './HeaderStyle'
export {ThemedBackIcon} from './ThemedBackIcon'
export type {HeaderActionSheetItem, HeaderProps} from './useHeader'

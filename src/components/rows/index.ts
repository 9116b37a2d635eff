export {RowCard} from './RowCard'
export {RowEmpty} from './RowEmpty'
export {RowLink} from './RowLink'

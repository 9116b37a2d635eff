export {CallView} from './CallView'

export {FormView} from './FormView'

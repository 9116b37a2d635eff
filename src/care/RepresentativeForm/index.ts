export {RepresentativeForm} from './RepresentativeForm'

export {StartCarePlan} from './StartCarePlan'

export {ComingPart as StartCarePlan} from '@/components/loading/ComingPart'

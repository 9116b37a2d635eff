export {ComingPart as ShareForm} from '@/components/loading/ComingPart'

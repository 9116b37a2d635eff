export {ComingPart as ShareTemplate} from '@/components/loading/ComingPart'

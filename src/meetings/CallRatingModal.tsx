export {ComingPart as CallRatingModal} from '@/components/loading/ComingPart'

export {ComingScreen as RepresentativeForm} from '@/components/loading/ComingScreen'

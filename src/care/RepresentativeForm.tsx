export {ComingScreen as RepresentativeForm} from '@/components/ComingScreen'

export {ComingScreen as CreateMeetingBanner} from '@/components/loading/ComingScreen'

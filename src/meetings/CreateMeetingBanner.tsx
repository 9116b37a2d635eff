export {ComingScreen as CreateMeetingBanner} from '@/components/ComingScreen'

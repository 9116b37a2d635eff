export {ComingScreen as AddAppointmentSlotsStep} from '@/components/loading/ComingScreen'

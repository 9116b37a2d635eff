export {ComingScreen as AddAppointmentSlotsStep} from '@/components/ComingScreen'

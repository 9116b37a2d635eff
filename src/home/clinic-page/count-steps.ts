import type {OrganizationDetails} from '@/state/organization'

/** Whether patients can book appointments on the clinic's page. */
export const isBookingOn = ({disabledFeatures}: Partial<OrganizationDetails>) =>
  !disabledFeatures?.includes('BOOKING_MODULE')

/** The page, when it can be booked, and the preview. */
export const countSteps = (organization: Partial<OrganizationDetails>) =>
  isBookingOn(organization) ? 3 : 2

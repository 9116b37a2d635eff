/*
 * Names the messages that can appear above a patient's details and passes them to Banners with
 * that patient's id. Each entry joins a message key to its text and look. An action that reports
 * under a new key needs an entry here before this list can cover it.
 */
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import * as keys from '@/core/settings/system-message-keys'

/**
 * The copied messages put two texts together, the thing and the shared word for copied. The entry
 * for failed assignments also serves useAssignRepresentatives, which stores a failed refresh under
 * that key when its own screen has already closed.
 */
const banners: Banner[] = [
  {
    messageKey: keys.SYSTEM_MESSAGE_PHONE_NUMBER_COPIED,
    text: ['GENERIC_PHONE_NUMBER', 'GENERIC_COPIED'],
    look: 'info',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_EMAIL_ADDRESS_COPIED,
    text: ['GENERIC_EMAIL_ADDRESS', 'GENERIC_COPIED'],
    look: 'info',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_NIN_COPIED,
    text: ['GENERIC_NIN', 'GENERIC_COPIED'],
    look: 'info',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS,
    text: 'SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS',
    look: 'info',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR,
    text: 'SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR',
    look: 'error',
    stays: true,
    dismissable: true,
  },
  errorBanner(
    keys.SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
    'SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR',
  ),
  errorBanner(keys.SYSTEM_MESSAGE_ASSIGN_REPS_ERROR, 'SYSTEM_MESSAGE_ASSIGN_REPS_ERROR'),
  errorBanner(keys.SYSTEM_MESSAGE_PATIENT_INFO_ERROR),
  {
    messageKey: keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS,
    text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS',
    look: 'info',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS,
    text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS',
    look: 'info',
  },
]

/** How actions ended, those of the screens that lead back here too. */
export const PatientBanners = ({individualId}: {individualId: string}) => (
  <Banners individualId={individualId} items={banners} />
)

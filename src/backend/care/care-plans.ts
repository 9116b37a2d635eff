import type {Individual} from '@/backend/contacts/individuals'
import {load} from '@/backend/guards/load'
import {logger} from '@/core/logger'
import {
  carePlansFailure,
  carePlansRemove,
  carePlansRemoving,
  carePlansSuccess,
} from '@/state/care-plans'
import {selectCurrentContact} from '@/state/contacts'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {getCarePlans, stopCarePlan} from './scheduling'

/**
 * The store holds the plans of one patient at a time. It is emptied first, and a late answer is dropped, so that nobody
 * ends another patient's.
 */
export const fetchCarePlans = (dispatch: Dispatch, patient: Individual) =>
  load(dispatch, {
    what: 'care plans',
    organizationId: patient.organizationId,
    stillFor: () => selectCurrentContact(currentState())?.id,
    begin: () => carePlansSuccess([]),
    ask: () => getCarePlans(patient),
    store: carePlansSuccess,
    fail: carePlansFailure,
  })

export const removeCarePlan = async (dispatch: Dispatch, planId: string) => {
  dispatch(carePlansRemoving(planId))
  try {
    await stopCarePlan(planId)
    dispatch(carePlansRemove(planId))
  } catch (error) {
    logger.info(`Failed to remove the care plan: ${error}`)
    dispatch(carePlansFailure(error))
    throw error
  }
}

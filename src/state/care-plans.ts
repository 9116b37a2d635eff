import type {CarePlan} from '@/api-clients/scheduling'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, type LoadingState, notLoaded} from './store/loading-state'
import type {RootState} from './store/root-reducer'

/** With `disabled`, it is being removed. */
type ShownCarePlan = CarePlan & {disabled?: boolean}

interface CarePlansState extends LoadingState<ShownCarePlan[]> {
  /** The plan whose removal was asked for last. */
  current: ShownCarePlan | null
  removing: boolean
}

const initial: CarePlansState = {...notLoaded([]), current: null, removing: false}

/** The care plans of the patient whose details are open. */
export const carePlansReducer = createReducer(initial, {
  CARE_PLANS_SUCCESS: (state, {data}: {data: CarePlan[]}) => ({
    ...state,
    ...finishLoading(state, data),
  }),
  CARE_PLANS_REMOVING: (state, {planId}: {planId: string}) => {
    const data = state.data.map(plan => (plan.id === planId ? {...plan, disabled: true} : plan))
    return {...state, data, current: data.find(({id}) => id === planId) ?? null, removing: true}
  },
  CARE_PLANS_REMOVE: (state, {planId}: {planId: string}) => ({
    ...state,
    data: state.data.filter(({id}) => id !== planId),
    removing: false,
  }),
  // A plan that could not be removed can be tried again.
  CARE_PLANS_FAILURE: (state, {error}: {error: unknown}) => ({
    ...state,
    ...failLoading(state, error),
    data: state.data.map(plan => ({...plan, disabled: false})),
    removing: false,
  }),
})

export const carePlansSuccess = (data: CarePlan[]) => ({
  type: 'CARE_PLANS_SUCCESS',
  payload: {data},
})
export const carePlansRemoving = (planId: string) => ({
  type: 'CARE_PLANS_REMOVING',
  payload: {planId},
})
export const carePlansRemove = (planId: string) => ({type: 'CARE_PLANS_REMOVE', payload: {planId}})
export const carePlansFailure = (error: unknown) => ({type: 'CARE_PLANS_FAILURE', payload: {error}})

export const selectCarePlans = (state: RootState) => state.carePlans

/*
 * Follows the removal of a care plan through the reducer, once to success and once to failure.
 */
import {
  carePlansFailure,
  carePlansReducer,
  carePlansRemove,
  carePlansRemoving,
  carePlansSuccess,
} from './care-plans'

const plans = ['knee', 'hip'].map(id => ({id, templateId: id, title: id}))
/**
 * Both tests start from this state, two plans with 'knee' being removed, so the reducer must not
 * change it in place.
 */
const removing = [carePlansSuccess(plans), carePlansRemoving('knee')].reduce(
  carePlansReducer,
  undefined,
)

test('a plan is greyed out while it is removed, and named afterwards', () => {
  expect(removing).toMatchObject({removing: true, current: {id: 'knee', disabled: true}})
  expect(carePlansReducer(removing, carePlansRemove('knee'))).toMatchObject({
    removing: false,
    current: {id: 'knee'},
    data: [{id: 'hip'}],
  })
})

test('a plan that could not be removed can be removed again', () => {
  const failed = carePlansReducer(removing, carePlansFailure('offline'))
  expect(failed).toMatchObject({error: true, removing: false})
  // No plan may stay disabled after a failure, or it could not be picked again.
  expect(failed.data.filter(({disabled}) => disabled)).toEqual([])
})

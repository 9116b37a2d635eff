import {addFault, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {changeCurrentContact} from '@/state/contacts'
import {convertIndividual} from '../contacts/convert-contact'
import {fetchCarePlans} from './care-plans'
import {fetchScheduledMessages} from './scheduled-messages'

const {dispatch, getState} = store
const planned = () => [
  ...getState().carePlans.data.map(({title}) => title),
  ...getState().scheduledMessages.messageList.map(({message}) => message),
]

beforeEach(forgetEverybody)

test('nobody’s details show, even for a moment, what is planned for another patient', async () => {
  const {ann, elsa, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const open = ({individualId}: typeof elsa) => {
    dispatch(changeCurrentContact(convertIndividual({id: individualId})))
    const patient = {organizationId: harbour.uuid, individualId}
    return Promise.all([
      fetchCarePlans(dispatch, patient),
      fetchScheduledMessages(dispatch, patient),
    ])
  }
  const elsas = {person: ann.id, delayMs: 50, times: 2}
  await addFault({path: 'individualSchedulings', body: [{id: 'p', title: 'Elsa’s plan'}], ...elsas})
  const message = {scheduleId: 'm', message: 'For Elsa', scheduledTimestamp: '2030-05-01T08:30'}
  await addFault({path: 'scheduling/messages', body: [message], ...elsas})

  await open(elsa)
  expect(planned()).toEqual(['Elsa’s plan', 'For Elsa'])
  const late = open(elsa)
  const bos = open(bo)
  expect(planned()).toEqual([])
  await Promise.all([late, bos])
  expect(planned()).toEqual([])
})

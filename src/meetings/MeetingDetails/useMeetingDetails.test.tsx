import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {render, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {addScenario, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {shareText} from '@/core/device/share-text'
import {useMeetingDetails} from './useMeetingDetails'

vi.mock('@/core/device/share-text', () => ({shareText: vi.fn(async () => false)}))

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
let meeting: Meeting
let details: ReturnType<typeof useMeetingDetails>
const Details = () => {
  details = useMeetingDetails({meeting})
  return null
}

test('an appointment of a clinic that isn’t open invites in its own name, by its own clock', async () => {
  await forgetEverybody()
  const {harbour, forest, ida, per} = await makeScenario(
    {harbour: {}, forest: {timeZone: 'Asia/Tokyo'}},
    {ida: {worksIn: ['harbour', 'forest']}, per: {patientOf: ['forest']}},
  )
  const startDateTime = '2099-01-01T10:00:00.000Z'
  const {appointments} = await addScenario({
    appointments: [
      {workspace: forest.uuid, title: 'Knee', owner: ida.id, patient: per.id, startDateTime},
    ],
  })
  await signIn(ida, harbour)
  await fetchAndUpdateOrganization(store.dispatch, harbour.uuid)
  meeting = {
    id: appointments[0]?.id,
    title: 'Knee',
    startDateTime: new Date(startDateTime),
  } as Meeting
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Navigator>
          <Screen name="Details" component={Details} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  await waitFor(() => {
    details.handleShareLink()
    expect(shareText).toHaveBeenLastCalledWith(expect.stringMatching(/forest.*7:00 PM/s))
  })
})

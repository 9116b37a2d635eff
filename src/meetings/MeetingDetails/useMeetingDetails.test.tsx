/*
 * Tests useMeetingDetails with a navigator and the store, and with the sharing of text replaced by
 * a mock. open mounts a component that hands the hook's result and a setter for the meeting to
 * variables of the module, so that a test can call the handlers and change the meeting from
 * outside. One test looks at the clinic and the hour in the invitation, the other at whether an
 * opening call takes the place of the screen.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render, waitFor} from '@testing-library/react'
import {useState} from 'react'
import {Provider} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {addScenario, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {shareText} from '@/core/device/share-text'
import {navigationContainerRef} from '@/navigation/navigation'
import {MEETING_CALL} from '@/navigation/route-names'
import {useMeetingDetails} from './useMeetingDetails'

// Answers false, so the hook doesn't announce a copied link. Vitest lifts this call above the
// imports, which is why the hook gets the mock too.
vi.mock('@/core/device/share-text', () => ({shareText: vi.fn(async () => false)}))

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
let details: ReturnType<typeof useMeetingDetails>
let update: (meeting: Meeting) => void

/**
 * The meeting is kept in state, so that update draws the same mounted hook again with a changed
 * meeting.
 */
const Details = ({first}: {first: Meeting}) => {
  const [meeting, setMeeting] = useState(first)
  update = setMeeting
  details = useMeetingDetails({meeting})
  return null
}

/**
 * The navigator opens its first screen, Details; the other two are there to be navigated to.
 */
const open = (meeting: Meeting) =>
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationContainerRef}>
        <Navigator>
          <Screen name="Details">{() => <Details first={meeting} />}</Screen>
          <Screen name="Chat">{() => null}</Screen>
          <Screen name={MEETING_CALL}>{() => null}</Screen>
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )

test('an appointment of a clinic that isn’t open invites in its own name, by its own clock', async () => {
  await forgetEverybody()
  const {harbour, forest, ida, per} = await makeScenario(
    {harbour: {}, forest: {timeZone: 'Asia/Tokyo'}},
    {ida: {worksIn: ['harbour', 'forest']}, per: {patientOf: ['forest']}},
  )
  // Tokyo is nine hours ahead of UTC, so 10:00 becomes the 7:00 PM expected below.
  const startDateTime = '2099-01-01T10:00:00.000Z'
  const {appointments} = await addScenario({
    appointments: [
      {workspace: forest.uuid, title: 'Knee', owner: ida.id, patient: per.id, startDateTime},
    ],
  })
  await signIn(ida, harbour)
  // Makes harbour the open clinic, while the appointment belongs to forest.
  await fetchAndUpdateOrganization(store.dispatch, harbour.uuid)
  open({
    id: appointments[0]?.id,
    title: 'Knee',
    startDateTime: new Date(startDateTime),
  } as Meeting)
  // The hook loads the other clinic after its first drawing and names the open one until then.
  // Sharing is therefore repeated with each try until the last text carries forest and its hour.
  // The s flag lets the pattern reach across line breaks.
  await waitFor(() => {
    details.handleShareLink()
    expect(shareText).toHaveBeenLastCalledWith(expect.stringMatching(/forest.*7:00 PM/s))
  })
})

test.each([
  ['turns into its call when that opens', 'Details', MEETING_CALL],
  ['leaves whatever has been opened since in its place', 'Chat', 'Chat'],
])('an appointment %s', async (_, inFront, expected) => {
  const meeting = {id: 'knee', startDateTime: new Date()} as Meeting
  open(meeting)
  // For Details nothing moves, as it is already in front. Chat is laid over it, so the hook's
  // screen stays mounted but has lost the focus when the status changes.
  await act(async () => navigationContainerRef.navigate(inFront))
  await act(async () => update({...meeting, status: 'MEETING_AVAILABLE_FOR_JOINING'}))
  expect(navigationContainerRef.getCurrentRoute()?.name).toBe(expected)
})

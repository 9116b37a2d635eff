/*
 * Checks that a call whose answer gets lost can simply be repeated: the first try fails for the
 * caller, the second succeeds, and the server ends up with one record or one invitation. Each test
 * builds its own clinic through setUp, loses one answer with loseAnswer, repeats the same call and
 * then counts what is there. The opposite mistakes are covered as well: a wanted second record
 * must still be made, and a plain refusal must stay one.
 */
import {createOrganizationIndividual} from '@/backend/contacts/individuals'
import {sendInvitationToIndividual} from '@/backend/contacts/patient-invitations'
import {createMeeting, deleteMeeting, getMyMeetings} from '@/backend/meetings/meetings'
import {addFault, addScenario, control, makeScenario, signIn} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'

const setUp = async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic'], pin: ''}},
  )
  await addScenario({carePlans: [{workspace: Clinic.uuid, title: 'On your feet'}]})
  await signIn(Ida, Clinic)
  const organizationId = Clinic.uuid
  const {representativeId} = Ida
  const patient = {organizationId, individualId: Per.individualId}
  return {
    ida: Ida,
    organizationId,
    representativeId,
    patient,
    phone: Per.phoneNumber,
    owner: {organizationId, representativeUuid: representativeId},
    host: {tokenSubject: representativeId, organizationUuid: organizationId},
  }
}
type People = Awaited<ReturnType<typeof setUp>>

/** Not that of the report about the last call, which the app sends by the way. */
const loseAnswer = ({ida}: People, method?: string) =>
  addFault({path: '^/(?!tracking)', method, person: ida.id, isLost: true, times: 1})

interface Action {
  create: (people: People) => Promise<unknown>
  /** The ids of all that there is. */
  list: (people: People) => Promise<string[]>
  remove?: (people: People, id: string) => Promise<unknown>
  /** There can be only one at a time. */
  isSingle?: boolean
}

const idsOf = <Item>(items: Item[], id: (item: Item) => string | undefined) =>
  items.map(item => assertNonNull(id(item)))

const appointment = {
  create: ({host, patient}: People) =>
    createMeeting({
      ...host,
      title: 'Knee',
      startDateTime: new Date('2099-01-01T10:00:00Z'),
      expectedDurationMinutes: 30,
      guests: [{individualUuid: patient.individualId}],
    }),
  list: async ({host}: People) => idsOf(await getMyMeetings(host), ({id}) => id),
  remove: ({host}: People, id: string) => deleteMeeting({...host, id}),
}

const actions: Record<string, Action> = {
  'an appointment': appointment,
  'a call': {
    ...appointment,
    // Unlike the appointment, a call is made without a start time. Listing and deleting are the
    // same for both.
    create: ({host, patient}) =>
      createMeeting({
        ...host,
        title: 'Call',
        expectedDurationMinutes: 45,
        guests: [{individualUuid: patient.individualId}],
      }),
  },
}

test.each(Object.entries(actions))(
  '%s whose answer is lost stands there once after the next try, and can be deleted in the same way',
  async (_, {create, list, remove, isSingle}) => {
    const people = await setUp()
    // The fault is used up by one POST, so the next try gets its answer.
    await loseAnswer(people, 'POST')
    await expect(create(people)).rejects.toThrow()
    await create(people)
    // No others means no duplicate. That there is one at all shows in the count below.
    const [id = '', ...others] = await list(people)
    expect(others).toEqual([])

    // Whoever has seen it arrive and wants another one gets it.
    if (isSingle) await expect(create(people)).rejects.toMatchObject({statusCode: 409})
    else await create(people)
    // The lost try and its repetition make 1, the further wish makes 2, and the deletion at the
    // end leaves 1.
    const count = isSingle ? 1 : 2
    expect(await list(people)).toHaveLength(count)

    if (!remove) return
    // Without a method, the fault hits the next call of whatever kind. The second removal has to
    // succeed even if the first has already deleted the record, and must not take the other one.
    await loseAnswer(people)
    await expect(remove(people, id)).rejects.toThrow()
    await remove(people, id)
    expect(await list(people)).toHaveLength(count - 1)
  },
)

/**
 * The outbox is counted by number, so this one should be new. The slice skips "0." and takes up to
 * seven digits: 0.123456789 gives +46721234567.
 */
const newNumber = `+4672${String(Math.random()).slice(2, 9)}`
const newPatient = {
  ...{phoneNumber: newNumber, firstName: 'Nils', lastName: 'Ny', nin: '', tags: []},
  ...{invited: false, sendWelcomeSms: true},
}

test.each<[string, (people: People) => Promise<unknown>, (people: People) => string]>([
  [
    'who is added',
    ({organizationId}) => createOrganizationIndividual(organizationId, newPatient),
    () => newNumber,
  ],
  ['who is there', ({patient}) => sendInvitationToIndividual(patient), ({phone}) => phone],
])('a patient %s gets one invitation, though its answer is lost', async (_, invite, numberOf) => {
  const people = await setUp()
  await loseAnswer(people, 'POST')
  await expect(invite(people)).rejects.toThrow()
  await invite(people)
  // Encoded because a bare plus sign in a query may be read as a space.
  expect(await control(`outbox?to=${encodeURIComponent(numberOf(people))}`)).toHaveLength(1)
})

test('whoever was a patient before stays so for the next try, too', async () => {
  const {organizationId, phone, patient} = await setUp()
  await sendInvitationToIndividual(patient)
  const add = () =>
    createOrganizationIndividual(organizationId, {...newPatient, phoneNumber: phone})
  // A 409 is an answer, not a lost one. The second try must not take the patient who was there
  // before for something the first has made.
  await expect(add()).rejects.toMatchObject({statusCode: 409})
  await expect(add()).rejects.toMatchObject({statusCode: 409})
})

/*
 * Checks against the test backend that what somebody asks for is made once, though answers get
 * lost, a button is pressed again, the app reloads or another person signs in. `kinds` pairs a way
 * to create each sort of thing with a way to list it, so that the same tests run for all of them.
 * A `Wish` ties tries together: the same object passed again means the same thing is still wanted,
 * and a fresh one asks for another. The invitation tests count messages in the outbox instead.
 */
import {createCaseNote, getCaseNotesByUser} from '@/backend/care/case-notes'
import {createScheduledMessage, getScheduledMessages} from '@/backend/care/scheduling'
import {createTask, getTasks} from '@/backend/care/tasks'
import {createOrganizationIndividual} from '@/backend/contacts/individuals'
import {sendInvitationToIndividual} from '@/backend/contacts/patient-invitations'
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {fetchRepresentative} from '@/backend/contacts/representatives'
import {createArticle, getArticles} from '@/backend/library/article-requests'
import {createMeeting} from '@/backend/meetings/create-meeting'
import {getMyMeetings} from '@/backend/meetings/meetings'
import {leave} from '@/backend/session/logout'
import {
  addFault,
  control,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {VisibilityStatus} from '@/state/records/article'
import type {Wish} from './create-once'

const setUp = async () => {
  await forgetEverybody()
  const {Clinic, Ida, Ole, Per} = await makeScenario(
    {Clinic: {}},
    {
      Ida: {worksIn: ['Clinic']},
      Ole: {worksIn: ['Clinic']},
      Per: {patientOf: ['Clinic'], pin: ''},
    },
  )
  await signIn(Ida, Clinic)
  const {representativeId} = Ida
  const organizationId = Clinic.uuid
  // Both loads are awaited, so that a fault or a hold which a test sets up afterwards cannot catch
  // their requests.
  await fetchRepresentative(store.dispatch, {organizationId, representativeId})
  await refreshContactsAndChatGroups(store.dispatch)
  return {
    clinic: Clinic,
    ida: Ida,
    ole: Ole,
    phoneNumber: Per.phoneNumber,
    patient: {organizationId, individualId: Per.individualId},
    owner: {organizationId, representativeUuid: representativeId},
  }
}
type People = Awaited<ReturnType<typeof setUp>>

interface Kind {
  /**
   * `words` must come back from `list` unchanged, as the tests recognize what was made by them
   * alone.
   */
  create: (people: People, words: string, wish: Wish) => Promise<unknown>
  /** The words of all that there is. */
  list: (people: People) => Promise<(string | undefined)[]>
}

/**
 * Without a start time it is a call. Both kinds are read from the same list of meetings.
 */
const meeting = (startTime?: string): Kind => ({
  create: ({patient}, title, wish) =>
    createMeeting(
      {title, startTime, duration: 30, participants: [patient.individualId], guests: []},
      wish,
    ),
  list: async ({owner}) =>
    (
      await getMyMeetings({
        tokenSubject: owner.representativeUuid,
        organizationUuid: owner.organizationId,
      })
    ).map(({title}) => title),
})

const kinds: Record<string, Kind> = {
  'an appointment': meeting('2099-01-01 08:00'),
  'a call': meeting(),
  'a note': {
    create: ({patient}, words, wish) => createCaseNote(patient, words, wish),
    list: async ({patient}) => (await getCaseNotesByUser(patient)).map(({content}) => content),
  },
  'a task': {
    create: ({owner}, description, wish) => createTask({...owner, description}, wish),
    list: async ({owner}) => (await getTasks(owner)).map(({description}) => description),
  },
  'a scheduled message': {
    create: ({patient, owner}, message, wish) =>
      createScheduledMessage(
        {
          ...patient,
          representativeId: owner.representativeUuid,
          message,
          scheduledTimestamp: '2099-01-01T08:00',
          readConfirmationRequired: false,
        },
        wish,
      ),
    list: async ({patient}) => (await getScheduledMessages(patient)).map(({message}) => message),
  },
  'a post': {
    create: ({owner}, title, wish) =>
      createArticle(
        {organizationId: owner.organizationId, representativeId: owner.representativeUuid},
        {
          title,
          body: 'Hold the rail.',
          file: new File(['content'], 'stairs.png', {type: 'image/png'}),
          tags: [],
          attachments: [],
          visibility: VisibilityStatus.Public,
        },
        wish,
      ),
    list: async ({owner}) =>
      (await getArticles({organizationId: owner.organizationId})).map(({title}) => title),
  },
}

/** The report about the call, which the app sends by the way, keeps its answer. */
const path = '^/(?!tracking)'

describe.each(Object.entries(kinds))('%s', (_, {create, list}) => {
  test('stands there once when only the answer is lost', async () => {
    const people = await setUp()
    // The fault hits one POST, and nobody presses again: `create` itself has to find out that the
    // server has done its work, and must resolve.
    await addFault({path, method: 'POST', person: people.ida.id, isLost: true, times: 1})
    await create(people, 'Left knee', {})
    expect(await list(people)).toEqual(['Left knee'])
  })

  test('stands there once when somebody presses again after a while without a network', async () => {
    const people = await setUp()
    // An equal one from an earlier wish. Whoever looked for the words alone would take it for the
    // result of the next wish and make nothing.
    await create(people, 'Left knee', {})
    // With neither a method nor `times`, reads lose their answers as well until `comeBack`, so
    // `create` cannot find out what has happened and rejects.
    const comeBack = await addFault({path, person: people.ida.id, isLost: true})
    const wish: Wish = {}
    await expect(create(people, 'Left knee', wish)).rejects.toThrow()
    await comeBack()
    await create(people, 'Left knee', wish)
    // Two in all: the earlier one, and a single one for the wish that was tried twice.
    expect(await list(people)).toEqual(['Left knee', 'Left knee'])

    // What was corrected after a failure takes the place of the first try.
    await create(people, 'Right knee', wish)
    // The third try with the same wish replaces its "Left knee", and the equal one from before
    // stays. Sorting keeps the order of the server's list out of the comparison.
    expect((await list(people)).sort()).toEqual(['Left knee', 'Right knee'])
  })
})

test('a reload while the server is still at it makes no second one', async () => {
  const people = await setUp()
  const letGo = await holdAnswers({
    path: 'case-notes',
    method: 'POST',
    person: people.ida.id,
    times: 1,
  })
  const {create, list} = kinds['a note'] as Kind
  let kept = ''
  // Turned into text at once, since text is what would outlast a reload. Later changes to the
  // object do not reach it.
  const onTry = (tried: Wish['tried']) => {
    kept = JSON.stringify(tried)
  }
  const first = create(people, 'Gave 5 mg', {onTry})
  // The first try must have noted when it was sent before it is copied. Until `onTry` is called,
  // `kept` is empty and could not be parsed.
  await vi.waitFor(() => expect(kept).toContain('sentAt'))
  const tried = JSON.parse(kept)
  // The second try knows of the first through the copied record alone, with its time set back by
  // 14_000, as if it had gone out earlier.
  const second = create(people, 'Gave 5 mg', {tried: {...tried, sentAt: tried.sentAt - 14_000}})
  // Leaves the second try time to act while the first is unanswered. Just one POST is held, so
  // another would get through and show up in the list.
  await timeout(300)
  await letGo()
  await Promise.all([first, second])
  expect(await list(people)).toEqual(['Gave 5 mg'])
})

// The note starts from an earlier try with the same content, the message from none. Both have to
// give up.
test.each([
  ['a note', {tried: {content: 'Gave 5 mg', at: Date.now()}}],
  ['a scheduled message', {}],
])('%s is not made in the name of whoever has signed in meanwhile', async (kind, wish) => {
  const people = await setUp()
  const {create, list} = kinds[kind] as Kind
  // Only reads are held, so the creation has to be stopped at a question that it asks before it
  // writes.
  const letGo = await holdAnswers({path, method: 'GET', person: people.ida.id})
  // The error becomes a value right away. A rejection during the sign-out would otherwise go
  // unhandled before the test looks at it.
  const creation = create(people, 'Gave 5 mg', wish).catch(error => error)
  await leave({dispatch: store.dispatch, navigation: {navigate: noOps}})
  await signIn(people.ole, people.clinic)
  // Let go only once Ole is signed in, so that the creation would go on in his session.
  await letGo()
  expect(await creation).toBeInstanceOf(Error)
  expect(await list(people)).toEqual([])
})

/**
 * Skips the "0." and takes up to seven digits: 0.1234567 gives 1234567 behind the prefix.
 */
const newNumber = `+4672${String(Math.random()).slice(2, 9)}`
const newPatient = {
  ...{phoneNumber: newNumber, firstName: 'Nils', lastName: 'Ny', nin: '', tags: []},
  ...{invited: false, sendWelcomeSms: true},
}
type Invite = (people: People, wish: Wish) => Promise<unknown>

// The last entry of a row tells which number to look up in the outbox: the new one, or that of the
// patient from the scenario.
test.each<[string, Invite, (people: People) => string]>([
  [
    'who is added',
    ({patient}, wish) => createOrganizationIndividual(patient.organizationId, newPatient, wish),
    () => newNumber,
  ],
  [
    'who is there',
    ({patient}, wish) => sendInvitationToIndividual(patient, wish),
    ({phoneNumber}) => phoneNumber,
  ],
])('a patient %s gets one invitation, though its answer is lost', async (_, invite, numberOf) => {
  const people = await setUp()
  // The first try fails for the app although the server may have acted on it. The second, with the
  // same wish, must not send another message.
  const comeBack = await addFault({path, person: people.ida.id, isLost: true})
  const wish: Wish = {}
  await expect(invite(people, wish)).rejects.toThrow()
  await comeBack()
  await invite(people, wish)
  // The number begins with a plus sign, which would be read as a space in a query if it were not
  // encoded.
  expect(await control(`outbox?to=${encodeURIComponent(numberOf(people))}`)).toHaveLength(1)
})

// A retry may find a patient with the wanted number and take it for the work of the first try.
// Here the patient was there before, so the second try with the same wish has to be refused with
// 409 like the first.
test('whoever was a patient before stays so for the next try, too', async () => {
  const {patient, phoneNumber} = await setUp()
  await sendInvitationToIndividual(patient, {})
  const wish: Wish = {}
  const add = () =>
    createOrganizationIndividual(patient.organizationId, {...newPatient, phoneNumber}, wish)
  await expect(add()).rejects.toMatchObject({statusCode: 409})
  await expect(add()).rejects.toMatchObject({statusCode: 409})
})

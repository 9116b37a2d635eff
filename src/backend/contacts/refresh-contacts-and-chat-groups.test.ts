/*
 * Checks what the store holds after refreshes that reuse, overlap, fail or outlive their
 * workspace. Most tests start from signInAnn, load the data, and then hold or break single answers
 * of the test backend. Counting the recorded requests shows what was shared or never sent. The
 * holds are released by hand, so the order of events is fixed and doesn't depend on timing.
 */
import {ViolatedInvariantError} from '@/backend/guards/invariants'
import {resolveChatGroup} from '@/backend/messaging/chat-groups'
import {patientChat} from '@/backend/messaging/chats'
import {saveRoleAndOrganization} from '@/backend/session/session'
import {
  addFault,
  addScenario,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
  type TestPerson,
  type TestWorkspace,
} from '@/backend/test-backend'
import {fetchOrganizationsRepresentative} from '@/backend/workspace/organizations'
import {selectAllChatGroups} from '@/state/chat-groups'
import {selectContacts} from '@/state/contacts'
import {fetchChatGroup} from './fetch-chat-groups'
import {assignReps} from './individuals'
import {refreshContactsAndChatGroups} from './refresh-contacts-and-chat-groups'

const {dispatch, getState} = store
/**
 * With every flag false, all three are asked from the server. A call without this argument takes
 * what the store has.
 */
const loadAnew = {contacts: false, chatGroups: false, requesters: false}
const refresh = () => refreshContactsAndChatGroups(dispatch, loadAnew)

const unreadOf = ({uuid}: TestWorkspace) => getState().organizationUnreadCount.unreadMap[uuid]
const chatOf = ({individualId}: TestPerson) =>
  selectContacts(getState()).find(({id}) => id === individualId)

/**
 * Elsa is a patient of both workspaces but assigned to ann in harbour only. The workspaces are
 * loaded as well, because the unread messages are counted with them.
 */
const signInAnn = async () => {
  const people = await makeScenario(
    {harbour: {}, forest: {disabledFeatures: ['MARK_CHAT_RESOLVED']}},
    {ann: {worksIn: ['harbour', 'forest']}, elsa: {patientOf: ['harbour', 'forest']}},
  )
  const {ann, elsa, harbour} = people
  await signIn(ann, harbour)
  await fetchOrganizationsRepresentative(dispatch, ann.representativeId)
  await assignReps({
    organizationId: harbour.uuid,
    individualId: elsa.individualId,
    assignedReps: [ann.representativeId],
  })
  return people
}

beforeEach(forgetEverybody)

test('each workspace has its own counts, also when nothing is loaded anew', async () => {
  const {harbour, forest} = await signInAnn()
  // One for harbour and two for forest, so that mixed-up workspaces would show in the counts.
  const requesters = [harbour, forest, forest].map(({uuid}) => ({
    workspace: uuid,
    firstName: 'Dina',
    lastName: 'Kask',
  }))
  await addScenario({requesters})
  const expectCounts = () => {
    expect(unreadOf(harbour)).toEqual({messages: 1, requests: 1, total: 2})
    expect(unreadOf(forest)).toEqual({messages: 0, requests: 2, total: 2})
  }
  await refresh()
  expectCounts()
  // No requesters are loaded this time: harbour's are counted in the store, and forest's 2 is
  // carried over from the previous unread counts.
  await refreshContactsAndChatGroups(dispatch)
  expectCounts()
})

test('a slow old answer doesn’t undo what has been resolved meanwhile', async () => {
  const {ann, elsa, harbour} = await signInAnn()
  await refresh()
  expect(unreadOf(harbour)).toMatchObject({messages: 1})
  // The groups as they are before the chat is resolved, to be given later as the outdated answer.
  const body = selectAllChatGroups(getState())
  const letGo = await holdAnswers({path: 'chat/groups$', person: ann.id, body, times: 1})
  const slow = refresh()
  // The first refresh made one request and the slow one makes the second. Resolving must not begin
  // before that is on its way.
  await vi.waitFor(async () => expect(await getRequests(ann, 'chat/groups$')).toHaveLength(2))

  await resolveChatGroup({organizationId: harbour.uuid, individualId: elsa.individualId})
  // Puts the resolved group into the store. The refresh after it reuses the store, so it doesn't
  // wait for the answer that is held.
  await fetchChatGroup(dispatch, chatOf(elsa)?.chatGroupId ?? '')
  await refreshContactsAndChatGroups(dispatch)
  expect(chatOf(elsa)).toMatchObject({resolved: true, resolvedBy: 'ann Tester'})
  await letGo()
  // Only once the slow refresh has ended can the old answer have done its harm.
  await slow
  expect(chatOf(elsa)).toMatchObject({resolved: true})
  expect(unreadOf(harbour)).toMatchObject({messages: 0})
})

test('a patient who has been read moves down at once, but not in a workspace that was left', async () => {
  const {ann, elsa, harbour, forest} = await signInAnn()
  const writeAndRead = async () => {
    await addScenario({messages: [{workspace: harbour.uuid, patient: elsa.id, text: 'It hurts'}]})
    await refresh()
    expect(chatOf(elsa)).toMatchObject({numberOfUnreadMessages: 1})
    return patientChat({organizationId: harbour.uuid, individualId: elsa.individualId}).markAsRead()
  }
  await writeAndRead()
  expect(chatOf(elsa)).toMatchObject({numberOfUnreadMessages: 0})

  // Keeps the second reading waiting for its answer while the workspace changes.
  const letGo = await holdAnswers({path: '_markAsRead', person: ann.id})
  const reading = expect(writeAndRead()).rejects.toBeInstanceOf(ViolatedInvariantError)
  // Two with the first reading, so the second is under way when ann leaves.
  await vi.waitFor(async () => expect(await getRequests(ann, '_markAsRead')).toHaveLength(2))
  await saveRoleAndOrganization('ORGANIZATION_REPRESENTATIVE', forest)
  await letGo()
  await reading
  // The pattern leaves out paths where an underscore follows "groups/". The one request belongs to
  // the first reading; the second was rejected before it asked for the group.
  expect(await getRequests(ann, 'chat/groups/[^_]')).toHaveLength(1)
})

test('whoever is content with what is on its way shares it; whoever brings news does not', async () => {
  const {ann} = await signInAnn()
  // The refresh that loads anew has to start first, so that the other finds its requests on their
  // way. Together they ask once for the patients and once for the chats.
  await Promise.all([refresh(), refreshContactsAndChatGroups(dispatch)])
  expect(await getRequests(ann, 'individuals$|chat/groups$')).toHaveLength(2)
  await Promise.all([refresh(), refresh()])
  // Neither shares with the other: two requests each, on top of the 2 from before, make 6.
  expect(await getRequests(ann, 'individuals$|chat/groups$')).toHaveLength(6)
})

test('patients stay when a refresh fails, and come with the next one when the first failed', async () => {
  const {ann, elsa} = await signInAnn()
  // Fails a single request, so the next refresh works without anything being cleared.
  const failOnce = () => addFault({path: 'individuals$', person: ann.id, status: 500, times: 1})
  await failOnce()
  await expect(refresh()).rejects.toBeDefined()
  expect(getState().contacts.status).toBe('error')
  await refresh()
  await failOnce()
  await expect(refresh()).rejects.toBeDefined()
  // The failed refresh ends before it stores any contacts, and those of the one before remain,
  // with their assignment.
  expect(chatOf(elsa)).toMatchObject({firstName: 'elsa', assignedToCurrentRep: true})
})

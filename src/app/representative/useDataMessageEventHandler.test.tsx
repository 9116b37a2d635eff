/*
 * Renders the hook against a test backend and checks what pushed messages, or a return to the
 * page, make it load. Events go in through eventsService or the document; results are read from
 * the backend's record of ann's requests and from the unread map in the store. Signing in and the
 * first load come before the hook is rendered, and the hook is rendered before an event is sent,
 * so that it is there to hear it.
 */
import {renderHook} from '@testing-library/react'

import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {
  addFault,
  control,
  forgetEverybody,
  getRequests,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {eventsService} from '@/core/async/events'
import {selectAllChatGroups} from '@/state/chat-groups'
import {updateOrganizationUnreadMap} from '@/state/organization-unread-count'
import {requestersSuccess} from '@/state/requesters'
import {useDataMessageEventHandler} from './useDataMessageEventHandler'

/**
 * The two chat patterns tell the list from a single conversation: chat/groups ends where the first
 * one ends, while chat/groups/some has the further part that the second one asks for.
 */
const loads = {
  patients: /individuals$/,
  conversations: /chat\/groups$/,
  conversation: /chat\/groups\/.+/,
  requests: /requesters$/,
}

const send = (data: object) =>
  eventsService.emit('MESSAGING_FOREGROUND_MESSAGE', {data: {isDataMessage: 'true', ...data}})

const signInAnn = async () => {
  const {ann, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, pat: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(store.dispatch)
  return {ann, harbour}
}

beforeEach(forgetEverybody)

test.each([
  ['a message in a conversation', 'CHAT_MESSAGE_EVENT', {chatRoomId: 'some'}, ['conversation']],
  ['a resolved conversation', 'CHAT_RESOLVED_EVENT', {chatRoomId: 'some'}, ['conversation']],
  ['a message without a conversation', 'CHAT_MESSAGE_EVENT', {}, []],
  ['a new patient', 'INDIVIDUAL_ADDED', {}, ['conversations', 'patients']],
  ['a patient elsewhere', 'INDIVIDUAL_DELETED', {organizationUuid: 'elsewhere'}, []],
  ['a request elsewhere', 'DD_REQUESTER_CONTACT', {organizationUuid: 'elsewhere'}, []],
])('%s loads only what it changes', async (_, eventType, data, expected) => {
  const {ann, harbour} = await signInAnn()
  store.dispatch(requestersSuccess([{id: 'r'} as never]))
  // Signing in has already made requests of its own, so only those after this number count.
  const before = (await getRequests(ann)).length
  renderHook(useDataMessageEventHandler, {wrapper: inStore})

  send({eventType, organizationUuid: harbour.uuid, ...data})
  // Comes last, so nothing is still on its way when its load has been seen.
  send({eventType: 'DD_REQUESTER_CONTACT', organizationUuid: harbour.uuid})

  await vi.waitFor(async () => {
    const paths = (await getRequests(ann)).slice(before).map(({path}) => path)
    const seen = Object.entries(loads).flatMap(([name, path]) =>
      paths.filter(p => path.test(p)).map(() => name),
    )
    // Sorted, since loads may arrive in any order. Each expected list must therefore be
    // alphabetical, with requests, from the closing message, after it. A name appears once per
    // matching request, so loading something twice fails as well.
    expect(seen.sort()).toEqual([...expected, 'requests'])
  })
})

test('a message shows in the unread counts, also when the first answer is lost', async () => {
  const {ann, harbour} = await signInAnn()
  await addFault({path: loads.conversation.source, person: ann.id, isLost: true, times: 1})
  // Emptied after the first load, so that the workspace can only be in the map if the message
  // brought it there.
  store.dispatch(updateOrganizationUnreadMap({}))
  renderHook(useDataMessageEventHandler, {wrapper: inStore})
  const [group] = selectAllChatGroups(store.getState())
  send({eventType: 'CHAT_UNRESOLVED_EVENT', chatRoomId: group?.groupId})
  await vi.waitFor(
    () => expect(store.getState().organizationUnreadCount.unreadMap).toHaveProperty(harbour.uuid),
    4_000,
  )
})

test('whoever comes back with an expired token over a weak network sees what came meanwhile', async () => {
  const {ann, harbour} = await signInAnn()
  store.dispatch(updateOrganizationUnreadMap({}))
  renderHook(useDataMessageEventHandler, {wrapper: inStore})
  await control('expire-tokens', {person: ann.id})
  await addFault({path: 'tokens/refreshed', person: ann.id, status: 500, times: 2})
  // No message is sent here: the return alone has to bring the counts.
  document.dispatchEvent(new Event('visibilitychange'))
  await vi.waitFor(() =>
    expect(store.getState().organizationUnreadCount.unreadMap).toHaveProperty(harbour.uuid),
  )
})

/*
 * Tests the chat routes from outside: messages, unread counts, read receipts, attachments and who
 * may enter a conversation. The tests share the one backend started here, so they work with people
 * and workspaces of their own, and a test that moves the clock has to put it back.
 * openConversation signs in both sides and hands out their tokens, together with helpers that ask
 * the server anew at each call.
 */
import {startTestBackend} from './testing'

const {send, upload, signIn, makeClinic, moveClock} = startTestBackend()

/**
 * Signs in one person for each side and takes the token of the role they have in the conversation.
 * The pair of organizationId and individualId names the conversation in the query, so no group id
 * is needed to write or read.
 */
const openConversation = async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const asProfessional = (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  const asPatient = (await signIn(patient.phoneNumber)).tokens.ORGANIZATION_INDIVIDUAL
  const conversation = `organizationId=${organizationId}&individualId=${patient.individualId}`
  const messages = `/chat/groups/messages?${conversation}`
  // Reads as the patient. The page is appended to a query that has begun already, so it must start
  // with "&".
  const read = async (page = '') =>
    (await send(`${messages}${page}`, {token: asPatient})).body.messages
  // The count belongs to whoever is named as reader, so token and reader have to be of the same
  // person. The list can hold other groups too, such as the team chat, hence the search by type.
  const unreadOf = async (token: string | undefined, reader: string) => {
    const {body} = await send(`/chat/groups?${reader}`, {token})
    return body.find(({groupType}: {groupType: string}) => groupType === 'ORG_IND')
      .numberOfUnreadMessages
  }
  return {
    ...{organizationId, professional, patient, asProfessional, asPatient},
    ...{conversation, messages, read},
    unreadByProfessional: () =>
      unreadOf(asProfessional, `representativeId=${professional.representativeId}`),
    unreadByPatient: () => unreadOf(asPatient, `individualId=${patient.individualId}`),
  }
}

test('both sides write, read and confirm, and each has unread what the other wrote', async () => {
  const {asProfessional, asPatient, conversation, messages, read, ...unread} =
    await openConversation()
  // The receipt is asked for by the writer, and the patient answers it further down.
  const meta = {readReceipt: 'requested'}
  await send(messages, {token: asProfessional, body: {text: 'Rest', type: 'TEXT', meta}})
  await send(messages, {token: asPatient, body: {text: 'I will'}})
  await send(messages, {token: asPatient, body: {text: 'Promised'}})
  // One message came from the professional and two from the patient, so the professional has 2
  // unread and the patient 1: nobody's own messages count.
  expect([await unread.unreadByProfessional(), await unread.unreadByPatient()]).toEqual([2, 1])
  const markAsRead = {method: 'PUT', body: null, token: asProfessional}
  await send(`/chat/groups/_markAsRead?${conversation}`, markAsRead)
  // Marking as read clears the count of the caller alone; the patient still has 1.
  expect([await unread.unreadByProfessional(), await unread.unreadByPatient()]).toEqual([0, 1])

  // The newest message comes first, so the names run backwards from the order of writing.
  const [last, middle, first] = await read()
  expect([last, middle, first]).toMatchObject([
    {text: 'Promised', createdBy: {type: 'individual', firstName: 'Per'}},
    {text: 'I will'},
    {text: 'Rest', meta, createdBy: {type: 'representative', firstName: 'Ida'}},
  ])
  // Those at the ends of a page belong to its neighbours.
  expect(await read(`&fromTime=${first.createdAt}&toTime=${last.createdAt}`)).toEqual([middle])
  // A limit keeps the newest end of the conversation, not its beginning.
  expect(await read('&maxCount=1')).toEqual([last])

  // The patient's app sends another receipt and a type inside meta. Neither may be stored:
  // whatever the change says, the message ends up with a confirmed receipt and nothing else in
  // meta.
  const change = {messageId: first.messageId, type: 'TEXT', meta: {readReceipt: 'no', type: 'FORM'}}
  const confirm = () => send(messages, {method: 'PUT', token: asPatient, body: change})
  await confirm()
  expect((await read())[2].meta).toEqual({readReceipt: 'confirmed'})
  // A receipt can be confirmed once; the same call again is refused.
  expect((await confirm()).status).toBe(403)
})

test('a resolved conversation opens again when its patient writes, not when they confirm', async () => {
  const {asProfessional, asPatient, messages, patient, organizationId} = await openConversation()
  const group = `/chat/organizations/${organizationId}/individuals/${patient.individualId}/group`
  // Resolves the conversation first at each call, so the second case does not depend on how the
  // first one left it. The group id comes from the answer to that change, and the flag is read
  // back after the patient has written.
  const isResolvedAfter = async (body: object) => {
    const {body: resolved} = await send(group, {
      method: 'PATCH',
      token: asProfessional,
      body: {resolved: true},
    })
    await send(messages, {token: asPatient, body})
    return (await send(`/chat/groups/${resolved.groupId}`, {token: asProfessional})).body.resolved
  }
  expect(await isResolvedAfter({text: 'Rest', type: 'READ_RECEIPT_CONFIRMATION'})).toBe(true)
  expect(await isResolvedAfter({text: 'One more thing'})).toBe(false)
})

test('an attachment opens for those in the conversation, and for a while by its link alone', async () => {
  const {asProfessional, asPatient, conversation, read} = await openConversation()
  // The name has 217 characters, 210 of them from the repeated word, and holds "#" and "?", which
  // would end the path of a link if they went into it unencoded.
  const name = `${'result '.repeat(30)}#3?.pdf`
  const file = {name, type: 'application/pdf', content: '0123456789'}
  await upload(`/chat/groups/attachments?${conversation}`, asPatient, file, {description: 'mine'})
  const [{attachment}] = await read()
  expect(attachment).toMatchObject({name, description: 'mine'})
  const {attachmentId, attachmentLink, encodedName} = attachment

  expect((await send(attachmentLink, {token: asProfessional})).body).toBe('0123456789')
  // A patient of another conversation has a valid token too, so this shows that being signed in is
  // not enough.
  const strangers = await openConversation()
  expect((await send(attachmentLink, {token: strangers.asPatient})).status).toBe(403)

  const {body} = await send('/chat/attachments/generate-token', {
    token: asProfessional,
    body: {attachmentId},
  })
  // No token goes along with the call itself, so the one in the query has to open the file. The
  // link ends in a slash, which lets the encoded name follow directly.
  const withToken = `${attachmentLink}${encodedName}?token=${body.token}&userId=1`
  expect(await send(withToken)).toMatchObject({status: 200, type: 'application/pdf'})
  // The slash at the end is cut off before the query. The answer holds a URL that plain fetch
  // opens without a token, and bytes 2 to 4, both included, are "234" of the ten digits.
  const direct = await send(`${attachmentLink.slice(0, -1)}?direct-link=true`, {token: asPatient})
  const piece = await fetch(direct.body.url, {headers: {range: 'bytes=2-4'}})
  expect([piece.status, await piece.text()]).toEqual([206, '234'])

  // 61 minutes later the link that has just worked is refused.
  await moveClock(61 * 60_000)
  expect((await send(withToken)).status).toBe(403)
  // The offset is set, not added, so zero brings back the real time for the tests that follow.
  await moveClock(0)
})

test('half a character in the name of a file spoils no conversation', async () => {
  const {asPatient, conversation, read} = await openConversation()
  // After the charset come UTF-16 bytes, the low one first: 61 00 is the letter a, and 3D D8 is
  // the first half of a surrogate pair whose second half is missing.
  const name = "utf-16le''a%00%3D%D8"
  const file = {name, isEncoded: true, type: 'image/png', content: ''}
  await upload(`/chat/groups/attachments?${conversation}`, asPatient, file, {description: 'mine'})
  // The lone half has become the replacement character, and the list of messages can still be
  // read.
  expect(await read()).toMatchObject([{attachment: {name: 'a\ufffd'}}])
})

test('nobody else reads a conversation, and only colleagues the team chat', async () => {
  const {asProfessional, asPatient, messages, ...clinic} = await openConversation()
  const {organizationId, professional, patient} = clinic
  const stranger = await openConversation()
  expect((await send(messages, {token: stranger.asProfessional})).status).toBe(403)
  const groups = await send(`/chat/groups?representativeId=${professional.representativeId}`, {
    token: asProfessional,
  })
  // The id of the team chat is found through the professional's own list, since the patient is to
  // be refused even when they know it.
  const {groupId} = groups.body.find(({groupType}: {groupType: string}) => groupType === 'ORG_TEAM')
  const teamChat = `/chat/groups/${groupId}/messages`
  expect((await send(teamChat, {token: asProfessional, body: {text: 'Lunch?'}})).status).toBe(200)
  expect((await send(teamChat, {token: asPatient})).status).toBe(403)

  // The patient's token is from before they were deactivated, so an earlier sign-in must not keep
  // the conversation open to them.
  const path = `/organizations/${organizationId}/individuals/${patient.individualId}/_deactivate`
  await send(path, {token: asProfessional, method: 'DELETE'})
  expect((await send(messages, {token: asPatient})).status).toBe(403)
})

test('a long conversation is there at once', async () => {
  // Each person's first name is their role, which is how the first conversation can name its
  // patient. The second names none and so becomes that of the colleagues.
  const {body} = await send('/controls/scenario', {
    body: {
      workspaces: [{name: 'Busy'}],
      people: ['ORGANIZATION_REPRESENTATIVE', 'ORGANIZATION_INDIVIDUAL'].map(role => ({
        firstName: role,
        lastName: 'Tester',
        roles: [{workspace: 'Busy', role}],
      })),
      conversations: [
        {workspace: 'Busy', patient: 'ORGANIZATION_INDIVIDUAL', messages: 5_000},
        {workspace: 'Busy', messages: 50},
      ],
    },
  })
  // People come back in the order they were asked for, so the first is the professional.
  const [professional] = body.people
  const token = (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  const lengths = await Promise.all(
    body.conversations.map(
      async ({groupId}: {groupId: string}) =>
        (await send(`/chat/groups/${groupId}/messages`, {token})).body.messages.length,
    ),
  )
  // No maxCount was given, so all 5,000 messages have to come in one answer.
  expect(lengths).toEqual([5_000, 50])
})

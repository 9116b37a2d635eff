/*
 * Tests workspaces over HTTP: who may read and change them, how patients are added, invited and
 * imported, what the chat lists show, and how a logo is stored. All tests share one backend, so
 * most make their own clinics first, sign in as the professional and call with the token of that
 * role. The test of the seed instead relies on fixed people and ids that the backend starts with.
 */
import {type Call, startTestBackend} from './testing'

const {send, upload, signIn, makeClinic} = startTestBackend()

test('nobody reads or changes another clinic, and patients change nothing in their own', async () => {
  const own = await makeClinic()
  const other = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(own.professional.phoneNumber)).tokens
  const {ORGANIZATION_INDIVIDUAL: patientToken} = (await signIn(own.patient.phoneNumber)).tokens
  const rename = {method: 'PATCH', body: {name: 'Mine'}}

  // Each case is a path, a call and the status it must give. The same rename passes with the
  // professional's token and fails with the patient's, so it is the role that decides and not the
  // body.
  const cases: [string, Call, number][] = [
    [`/organizations/${own.organizationId}`, {token, ...rename}, 200],
    [`/organizations/${own.organizationId}`, {token: patientToken}, 200],
    [`/organizations/${own.organizationId}`, {token: patientToken, ...rename}, 403],
    [`/organizations/${other.organizationId}`, {token}, 403],
    [`/organizations/${other.organizationId}`, {token, ...rename}, 403],
    [`/organizations/users/${own.professional.id}`, {token}, 200],
    [`/organizations/users/${other.professional.id}`, {token}, 403],
  ]
  for (const [path, call, status] of cases) {
    // Path and call are compared with themselves so that a failure shows which case it was.
    expect([path, call, (await send(path, call)).status]).toEqual([path, call, status])
  }
})

test('an invited patient gets the page by SMS, is in the care of the inviter and cannot be added twice', async () => {
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const individuals = `/organizations/${organizationId}/individuals`
  const phoneNumber = '+46701740690'
  const {body} = await send(`${individuals}/invitation-web-page-by-phone`, {
    token,
    body: {inviteType: 'REGULAR', inviteMessage: 'Hi <b>you</b>', phoneNumber},
  })
  // The path alone is taken from the link, since send puts the backend's own address before it.
  // The markup in the message must arrive escaped.
  expect((await send(new URL(body.patientInviteWebPageUrl).pathname)).body).toContain(
    'Hi &lt;b&gt;you&lt;/b&gt;',
  )

  const add = () => send(individuals, {token, body: {phoneNumber, sendWelcomeSms: true}})
  const patient = (await add()).body
  expect(patient).toMatchObject({invited: true, signedIn: false})
  expect(await add()).toMatchObject({status: 409, body: {apierror: {errorCode: 'ALREADY_THERE'}}})

  // Unencoded, the plus of the number would be read as a space in a query.
  const sms = await send(`/controls/outbox?to=${encodeURIComponent(phoneNumber)}`)
  expect(sms.body[0].text).toContain(body.patientInviteWebPageUrl)
  const groups = await send(`/chat/groups?representativeId=${professional.representativeId}`, {
    token,
  })
  // The list must have exactly these three: the team's own chat, that of Per from makeClinic with
  // nobody assigned, and that of the new patient, assigned to Ida who added them.
  expect(groups.body).toMatchObject([
    {groupType: 'ORG_TEAM'},
    {groupType: 'ORG_IND', assignedReps: []},
    {individualId: patient.id, assignedReps: [{firstName: 'Ida'}]},
  ])
})

test('a clinic that adds a known phone number learns who it is when the patient comes', async () => {
  const {patient} = await makeClinic()
  // The patient belongs to the first clinic, while everything below happens in the second, which
  // knows just the phone number.
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const path = `/organizations/${organizationId}/individuals`
  const {phoneNumber} = patient
  const added = (await send(path, {token, body: {phoneNumber, firstName: 'P'}})).body
  // The id is that of the existing person, but the name is what this clinic typed. A lastName in
  // the answer would fail the test, as it would reveal who has the number.
  expect(added).toEqual({
    ...{id: patient.individualId, phoneNumber, firstName: 'P'},
    ...{signedIn: false, zuvoTeam: false, tags: [], invited: false},
  })
  const invite = () =>
    send(`${path}/${patient.individualId}/send-patient-invitation`, {token, method: 'POST'})
  expect((await invite()).status).toBe(200)
  await signIn(phoneNumber)
  // This clinic has a Per Alm of its own from makeClinic, so the entry added last is the one to
  // look at.
  expect((await send(path, {token})).body.at(-1)).toMatchObject({lastName: 'Alm', signedIn: true})
  expect((await invite()).status).toBe(409)
})

test('an import adds every new person in the background', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const path = `/organizations/${organizationId}/individuals`
  // The first number belongs to a patient the clinic already has, so of two rows one is imported,
  // and the list below grows from one to two.
  const {body} = await send(`${path}/import`, {
    token,
    body: [{phoneNumber: patient.phoneNumber}, {phoneNumber: '+46701740691'}],
  })
  // The import goes on after its request is answered, so its state is asked for until it is done,
  // for up to three seconds.
  await vi.waitFor(
    async () =>
      expect((await send(`${path}/import/${body.id}`, {token})).body).toEqual({
        status: 'DONE',
        importedNum: 1,
      }),
    {timeout: 3_000},
  )
  expect((await send(path, {token})).body).toHaveLength(2)
})

test('the seed gives each clinic a team chat, and each reader their own unread messages', async () => {
  const unread = async (phoneNumber: string, role: string, query: string, id: string) => {
    const {tokens} = await signIn(phoneNumber)
    const {body} = await send(`/chat/groups?${query}=${id}`, {token: tokens[role]})
    return body as {
      groupType: string
      numberOfUnreadMessages: number
      assignedReps: {id: string}[]
    }[]
  }
  const lucie = '30000000-0000-4000-8000-000000000002'
  const asLucie = await unread(
    '+33600000012',
    'ORGANIZATION_REPRESENTATIVE',
    'representativeId',
    lucie,
  )
  // Two team chats, one for each clinic she works in.
  expect(asLucie.filter(({groupType}) => groupType === 'ORG_TEAM')).toHaveLength(2)
  const hers = asLucie.filter(({assignedReps}) => assignedReps.some(({id}) => id === lucie))
  // Of the conversations assigned to her, the first has one unread message and the second none;
  // the order counts.
  expect(hers.map(({numberOfUnreadMessages}) => numberOfUnreadMessages)).toEqual([1, 0])

  const camille = '20000000-0000-4000-8000-000000000031'
  const asCamille = await unread('+33600000031', 'ORGANIZATION_INDIVIDUAL', 'individualId', camille)
  // A patient sees one conversation here and no team chat, as the array must match in length too.
  expect(asCamille).toMatchObject([{numberOfUnreadMessages: 1}])
})

test('a picture becomes the logo unless it is larger than 5 MB', async () => {
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const uploadLogo = (size: number) =>
    upload(`/organizations/${organizationId}/profile-image`, token, {
      name: 'filename',
      type: 'image/png',
      content: 'x'.repeat(size),
    })
  // One byte over the limit: 5 * 1024 * 1024 is 5,242,880, and each x is one byte.
  expect(await uploadLogo(5 * 1024 * 1024 + 1)).toEqual({errorCode: 'IMAGE_MAXIMUM_SIZE_EXCEEDED'})
  await uploadLogo(3)
  const {body} = await send(`/organizations/${organizationId}`, {token})
  // The stored bytes are no real picture; the declared type is kept and sent back. As 'xxx' isn't
  // JSON, send returns it as text.
  expect(await send(new URL(body.logo).pathname)).toMatchObject({type: 'image/png', body: 'xxx'})
})

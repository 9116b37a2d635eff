/*
 * Plays whole meetings through against a test backend: a professional signs in and creates a
 * meeting, and a patient is then let in, texted, or shown her appointments. What the backend would
 * have texted is read back from its outbox, by phone number. Times matter in two of the tests,
 * which move the clock instead of waiting, so the order of the moves and the requests is part of
 * what they check.
 */
import {TILLEULS} from './seed/clinics'
import {representativeId} from './seed/ids'
import {characters} from './seed/people'
import {type Call, startTestBackend} from './testing'

const {send, signIn, makeClinic, moveClock} = startTestBackend()

test('a guest waits until the host lets them in, and the meeting cannot be deleted meanwhile', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const headers = {tokenSubject: professional.id, organizationUuid: organizationId}
  // The start is counted from now and may be negative: -29.5 with a duration of 30 minutes gives a
  // meeting that ends in half a minute.
  const create = (startsInMinutes: number) =>
    send('/meetings', {
      token,
      headers,
      body: {
        title: 'Talk',
        startDateTime: new Date(Date.now() + startsInMinutes * 60_000).toISOString(),
        expectedDurationMinutes: 30,
        guests: [{individualUuid: patient.individualId}],
      },
    })
  // Without a token the request comes from a guest. The call is spread last, so that passing the
  // host's token turns the same request into the host's.
  const join = (id: string, call: Call = {}) =>
    send(`/meetings/${id}/joining-requests`, {body: {name: 'Guest'}, ...call})

  // Twenty minutes ahead is still too early to join, while the meeting ten minutes ahead, created
  // next, can be joined.
  const later = (await create(20)).body
  expect((await join(later.id)).body.errorCode).toBe('MEETING_NOT_YET_STARTED')

  const {id, guests} = (await create(10)).body
  // The host needs nobody's consent. The empty object asks just for a video session to be there,
  // whatever it holds.
  expect((await join(id, {token})).body).toMatchObject({status: 'ACCEPTED', videoSession: {}})
  // The answer carries the id and the token with which the guest can ask again how the request
  // stands.
  const guest = (await join(id)).body
  const requestPath = `/meetings/${id}/joining-requests/${guest.participantId}`
  const poll = () => send(`${requestPath}?joiningRequestToken=${guest.joiningRequestToken}`)
  expect((await poll()).body).toMatchObject({status: 'PENDING'})
  expect((await send(`${requestPath}?joiningRequestToken=guessed`)).status).toBe(403)

  // Accepting changes the request that the guest already polls, so the same address now answers
  // with the video session.
  await send(requestPath, {method: 'PATCH', token, body: {accepted: true}})
  expect((await poll()).body).toMatchObject({status: 'ACCEPTED', videoSession: {}})
  const remove = () => send(`/meetings/${id}`, {method: 'DELETE', token, headers})
  expect((await remove()).body.errorCode).toBe('PARTICIPANTS_CURRENTLY_IN_THE_MEETING')

  // The plus sign of a phone number would read as a space in a query, hence the encoding. This has
  // to come before the late meeting is created, whose text could otherwise be the newest.
  const sms = await send(`/controls/outbox?to=${encodeURIComponent(patient.phoneNumber)}`)
  expect(sms.body.at(-1).text).toContain(`${id}/${guests[0].personalLink}`)

  // Its time is over in half a minute, but the host is still there a minute later.
  const late = (await create(-29.5)).body
  // The host has to join while there is still time: this presence lets the guest wait after the
  // planned end.
  await join(late.id, {token})
  await moveClock(60_000)
  expect((await join(late.id)).body).toMatchObject({status: 'PENDING'})
  // The host has sent nothing since joining, and after this longer move the meeting counts as
  // finished.
  await moveClock(600_000)
  expect((await join(late.id)).body.errorCode).toBe('MEETING_ALREADY_FINISHED')
})

test('guests learn in their clinic’s language and time of an appointment, and that it was deleted', async () => {
  const {theo, camille} = characters
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(theo.phoneNumber)).tokens
  const headers = {tokenSubject: representativeId(theo.number), organizationUuid: TILLEULS}
  const {body} = await send('/meetings', {
    token,
    headers,
    body: {
      title: 'Bilan',
      startDateTime: '2099-05-01T07:30:00Z',
      expectedDurationMinutes: 30,
      guests: [{phoneNumber: camille.phoneNumber}],
    },
  })
  // Nobody has joined this meeting, so unlike the one in the first test it can be deleted.
  await send(`/meetings/${body.id}`, {method: 'DELETE', token, headers})
  const sms = await send(`/controls/outbox?to=${encodeURIComponent(camille.phoneNumber)}`)
  // The whole outbox of this number is compared, so the two texts must be the sole ones and in
  // this order. 07:30 UTC is 09:30 at the clinic, and the text that cancels ends without a link.
  expect(sms.body.map(({text}: {text: string}) => text)).toEqual([
    expect.stringMatching(
      /vous invite à « Bilan », vendredi 1 mai 2099 à 09:30 \(UTC\+2\)\.\nParticipez ici : http/,
    ),
    expect.stringMatching(/a annulé « Bilan », vendredi 1 mai 2099 à 09:30 \(UTC\+2\)\.$/),
  ])
})

test('a patient has the appointments that name her, but none of somebody with her number', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const create = async (title: string, guest: object) =>
    send('/meetings', {
      token: (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE,
      headers: {tokenSubject: professional.id, organizationUuid: organizationId},
      body: {
        title,
        startDateTime: '2099-05-01T07:30:00Z',
        expectedDurationMinutes: 30,
        guests: [guest],
        patientInviteWebPageUrl: 'http://localhost/invitation/1',
      },
    })
  // Both appointments go to the same number, but the first names the patient by her id and the
  // second somebody else by first name.
  await create('Hers', {individualUuid: patient.individualId})
  await create('Somebody’s', {phoneNumber: patient.phoneNumber, firstName: 'Per'})
  const {body} = await send('/meetings', {
    token: (await signIn(patient.phoneNumber)).tokens.ORGANIZATION_INDIVIDUAL,
    headers: {tokenSubject: patient.id, organizationUuid: organizationId},
  })
  // An array has to match in length too, so a second appointment in the list would fail here.
  expect(body).toMatchObject([{title: 'Hers'}])
})

test('a guest is reminded a day before and when the call opens, and told when its host has left for good', async () => {
  await moveClock(0)
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const minute = 60_000
  const day = 24 * 60 * minute
  // One minute more than a day ahead: the first move of two minutes brings the start within a day.
  const startDateTime = new Date(Date.now() + day + minute).toISOString()
  await send('/meetings', {
    token,
    headers: {tokenSubject: professional.id, organizationUuid: organizationId},
    body: {
      ...{title: 'Talk', startDateTime, expectedDurationMinutes: 30},
      guests: [{individualUuid: patient.individualId}],
    },
  })
  // The first word is enough to tell the texts apart, cut at a space or a colon.
  const texts = async () => {
    const {body} = await send(`/controls/outbox?to=${encodeURIComponent(patient.phoneNumber)}`)
    return body.map(({text}: {text: string}) => text.split(/[ :]/)[0])
  }
  // What the creation has already sent is set aside, so that the expectations name just what comes
  // later.
  const before = await texts()
  // Reminders answer no request, so the outbox is read again until it matches, for up to five
  // seconds.
  const expectTexts = (...later: string[]) =>
    vi.waitFor(async () => expect(await texts()).toEqual([...before, ...later]), 5_000)
  await moveClock(2 * minute)
  await expectTexts('Reminder')
  // Now the start is about ten minutes away, near enough for the call to open.
  await moveClock(day - 10 * minute)
  await expectTexts('Reminder', 'Reminder')
  const renewed = (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  // The host deletes her own account while the meeting is still to come, and the guest gets one
  // more text.
  await send('/organizations/users/_self', {method: 'DELETE', token: renewed})
  await expectTexts('Reminder', 'Reminder', 'Ida')
})

import {type Call, startTestBackend} from './testing'

const {send, signIn, makeClinic, moveClock} = startTestBackend()

test('a guest waits until the host lets them in, and the meeting cannot be deleted meanwhile', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const headers = {tokenSubject: professional.id, organizationUuid: organizationId}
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
  const join = (id: string, call: Call = {}) =>
    send(`/meetings/${id}/joining-requests`, {body: {name: 'Guest'}, ...call})

  const later = (await create(20)).body
  expect((await join(later.id)).body.errorCode).toBe('MEETING_NOT_YET_STARTED')

  const {id, guests} = (await create(10)).body
  expect((await join(id, {token})).body).toMatchObject({status: 'ACCEPTED', videoSession: {}})
  const guest = (await join(id)).body
  const requestPath = `/meetings/${id}/joining-requests/${guest.participantId}`
  const poll = () => send(`${requestPath}?joiningRequestToken=${guest.joiningRequestToken}`)
  expect((await poll()).body).toMatchObject({status: 'PENDING'})
  expect((await send(`${requestPath}?joiningRequestToken=guessed`)).status).toBe(403)

  await send(requestPath, {method: 'PATCH', token, body: {accepted: true}})
  expect((await poll()).body).toMatchObject({status: 'ACCEPTED', videoSession: {}})
  const remove = () => send(`/meetings/${id}`, {method: 'DELETE', token, headers})
  expect((await remove()).body.errorCode).toBe('PARTICIPANTS_CURRENTLY_IN_THE_MEETING')

  const sms = await send(`/controls/outbox?to=${encodeURIComponent(patient.phoneNumber)}`)
  expect(sms.body.at(-1).text).toContain(`${id}/${guests[0].personalLink}`)

  // Its time is over in half a minute, but the host is still there a minute later.
  const late = (await create(-29.5)).body
  await join(late.id, {token})
  await moveClock(60_000)
  expect((await join(late.id)).body).toMatchObject({status: 'PENDING'})
  await moveClock(600_000)
  expect((await join(late.id)).body.errorCode).toBe('MEETING_ALREADY_FINISHED')
})

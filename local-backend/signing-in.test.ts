/*
 * Tests signing in from the first code to the session: locked PINs, refused codes, setting a PIN,
 * refreshing, joining as a colleague and signing up. The usual path is to prove an address with a
 * one-time code, which gives an otpToken, and then to trade that token and the PIN for tokens by
 * role. Tests that move the clock set it back at the end, because the whole file shares one
 * backend.
 */
import {startTestBackend} from './testing'

const {send, authenticate, proveAddress, signIn, makeClinic, moveClock} = startTestBackend()

test('a PIN is locked after five wrong tries, and opens again when the lock ends', async () => {
  const {patient} = await makeClinic()
  const {otpToken} = await proveAddress(patient.phoneNumber)
  const enter = (passCode: string) =>
    authenticate('/users/me/passcode/tokens', {passCode}, otpToken.token)

  // Each wrong try costs one: the first leaves 4, the fourth leaves 1, and the fifth, below, locks
  // the PIN.
  for (const remainingAttempts of [4, 3, 2, 1]) {
    expect((await enter('000000')).body).toEqual({
      errorCode: 'INVALID_PASSCODE',
      remainingAttempts,
    })
  }
  expect((await enter('000000')).body.errorCode).toBe('EXCEEDED_MAX_PASSCODE_ATTEMPTS')
  // While the lock lasts, even the right PIN is refused, with the same error.
  const locked = await enter('123456')
  expect(locked.body.errorCode).toBe('EXCEEDED_MAX_PASSCODE_ATTEMPTS')

  // moveClock takes the distance from real time, so this lands one second after the lock ends.
  await moveClock(Date.parse(locked.body.cannotRetryUntil) - Date.now() + 1_000)
  expect((await enter('123456')).status).toBe(200)
  await moveClock(0)
})

test('a code is refused when it is wrong, old, used or tried too often', async () => {
  const {patient} = await makeClinic()
  const phoneNumberOrEmail = patient.phoneNumber
  const ask = () => authenticate('/one-time-passwords', {phoneNumberOrEmail})
  const enter = async (oneTimePassword: string) =>
    (await authenticate('/one-time-passwords/tokens', {phoneNumberOrEmail, oneTimePassword})).body

  await ask()
  expect((await enter('222222')).errorCode).toBe('INVALID_OTP')
  // Eleven minutes are enough for the code to expire. Moving the clock back to 0 makes the same
  // code valid again, which shows that neither the wrong try nor the late one used it up.
  await moveClock(11 * 60_000)
  expect((await enter('111111')).errorCode).toBe('EXPIRED_OTP')
  await moveClock(0)
  expect((await enter('111111')).otpToken.token).toBeTruthy()
  // The code worked a moment ago, and a second use counts as a wrong code.
  expect((await enter('111111')).errorCode).toBe('INVALID_OTP')

  await ask()
  for (let tries = 0; tries < 5; tries += 1) await enter('222222')
  // A new code does not lift the block: after five wrong tries even the right one is refused. Only
  // after 21 minutes does a fresh code work.
  await ask()
  expect((await enter('111111')).errorCode).toBe('EXCEEDED_MAX_OTP_ATTEMPTS')
  await moveClock(21 * 60_000)
  await ask()
  expect((await enter('111111')).otpToken.token).toBeTruthy()
  await moveClock(0)
})

test('only a new or forgotten PIN can be set', async () => {
  const {patient} = await makeClinic()
  const set = (token: string) => authenticate('/users/me/passcode', {passCode: '654321'}, token)
  const {otpToken} = await proveAddress(patient.email)
  // The patient already has a PIN and has not asked for a reset, so this token may not set one.
  expect((await set(otpToken.token)).status).toBe(403)

  await authenticate('/users/me/passcode/reset', null, otpToken.token)
  // The reset does not change what the older token may do, as maySetPin was fixed when it was
  // made. Only a token from a new proof of the address carries the right.
  expect((await set(otpToken.token)).status).toBe(403)
  const fresh = await proveAddress(patient.email)
  expect(fresh).toMatchObject({newUser: false, passCodeResetInProgress: true})
  expect((await set(fresh.otpToken.token)).status).toBe(200)
  // The right to set a PIN is spent with the first use, even on the same token.
  expect((await set(fresh.otpToken.token)).status).toBe(403)
  expect((await signIn(patient.email, '654321')).session.userUuid).toBe(patient.id)
})

test('an expired passcode token is refused until the session is refreshed', async () => {
  const {organizationId, professional} = await makeClinic()
  const {otpToken, session, tokens} = await signIn(professional.phoneNumber)
  const load = (token?: string) => send(`/organizations/${organizationId}`, {token})
  expect((await load(tokens.ORGANIZATION_REPRESENTATIVE)).status).toBe(200)

  await send('/controls/expire-tokens', {body: {person: professional.id}})
  expect((await load(tokens.ORGANIZATION_REPRESENTATIVE)).status).toBe(403)

  // Two tabs refresh with the same token.
  const refreshToken = {token: session.passCodeRefreshToken.token}
  // Both rounds send the same refresh token and both must work, because a refresh leaves earlier
  // refresh tokens valid. If each use replaced the token, the second tab would be signed out.
  for (const _ of ['first tab', 'second tab']) {
    const {body} = await authenticate('/users/me/passcode/tokens/refreshed', refreshToken, otpToken)
    expect((await load(body.passCodeTokensByRole[0].passCodeToken.token)).status).toBe(200)
  }
})

test('a colleague without a workspace joins with the activation code', async () => {
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const phoneNumber = '+46701740692'
  await send(`/organizations/${organizationId}/orgRepInvitations`, {
    token,
    body: {phoneNumber, inviterId: professional.representativeId},
  })

  const {otpToken} = await proveAddress(phoneNumber)
  // The number is new and has no PIN, so its token may set one. signIn needs it, as it enters
  // 123456 unless told otherwise.
  await authenticate('/users/me/passcode', {passCode: '123456'}, otpToken.token)
  const {tokens} = await signIn(phoneNumber)
  // An invitation alone gives this single role, whose token is enough to list the invitations and
  // to activate one.
  expect(Object.keys(tokens)).toEqual(['ANONYMOUS_INVITED'])
  const asInvited = {token: tokens.ANONYMOUS_INVITED}
  const {body} = await send('/organizations/orgRepInvitations', {...asInvited, body: {phoneNumber}})
  const [{invitationId}] = body.invitations
  const activate = (activationCode: string) =>
    send(`/organizations/${organizationId}/orgRepInvitations/${invitationId}`, {
      ...asInvited,
      body: {activationCode},
    })
  expect((await activate('222222')).body.apierror.errorCode).toBe(
    'ORG_REP_INVITATION_ACTIVATION_CODE_MISMATCH',
  )
  expect((await activate('111111')).status).toBe(200)
  // The old token keeps its role, so the new one shows only after signing in again. With a
  // workspace to list, the session no longer falls back on the invited role.
  expect(Object.keys((await signIn(phoneNumber)).tokens)).toEqual(['ORGANIZATION_REPRESENTATIVE'])
})

test('a professional who signs up enters once without a code', async () => {
  const phoneNumber = '+46701740693'
  const signUp = (gRecaptchaResponse?: string) =>
    send('/v1/care-givers', {body: {phoneNumber, country: 'SE', version: 'v2', gRecaptchaResponse}})
  const enter = () =>
    authenticate('/one-time-passwords/sign-up-first-login/tokens', {
      phoneNumberOrEmail: phoneNumber,
    })

  // Without the reCAPTCHA answer the sign-up is refused, and the same number can still sign up
  // afterwards.
  expect((await signUp()).status).toBe(403)
  expect((await signUp('checked')).status).toBe(200)
  const {otpToken, passCodeOptional} = (await enter()).body
  expect(passCodeOptional).toBe(true)
  const session = await authenticate('/users/me/passcode/tokens', {passCode: ''}, otpToken.token)
  // Exactly one role with one workspace is expected, since toMatchObject also compares the length
  // of arrays.
  expect(session.body.passCodeTokensByRole).toMatchObject([
    {organizations: [{name: 'NEW_WORKSPACE'}]},
  ])
  // The entry without a code works a single time; after that the number needs a one-time password
  // like any other.
  expect((await enter()).status).toBe(403)
})

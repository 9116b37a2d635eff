/*
 * Runs the login in two stages: a one-time password buys a first token, and that token together
 * with a PIN buys a session. Codes, counters and locks are kept on the person, so they hold across
 * devices and tokens. Code tries and PIN tries share their limits but have separate counters and
 * locks. The passcode routes need a request that verifiedPerson accepts, and refusals carry a code
 * that tells the cases apart.
 */
import {verifiedPerson} from '../access'
import type {Backend} from '../backend'
import {MINUTE} from '../clock'
import {found, Refusal} from '../errors'
import {sendMessage} from '../outbox'
import {CODE, createOtpAuthToken, createSession} from '../sessions'
import {type App, object, text} from '../shape'
import {findByAddress} from '../world'

const MAX_WRONG_TRIES = 5
const MAX_CODES_A_MINUTE = 10
const CODE_LIFE = 10 * MINUTE
const LOCK = 20 * MINUTE

/**
 * Digits before the last four characters become stars and other signs stay: +4512345678 turns into
 * +******5678.
 */
const maskPhoneNumber = (phoneNumber: string) =>
  phoneNumber.slice(0, -4).replace(/\d/g, '*') + phoneNumber.slice(-4)
/**
 * Keeps the first character and everything from the last @ on. There are three stars however long
 * the hidden part is, so its length does not show.
 */
const maskEmail = (email: string) => email.replace(/(?<=^.).*(?=@)/, '***')

const address = {body: object({phoneNumberOrEmail: text})}
const passCode = {body: object({passCode: text})}

export const authentication = (app: App, backend: Backend) => {
  const {world, clock} = backend

  app.post(
    '/authentication/one-time-passwords/sign-up-first-login/tokens',
    {schema: address},
    async ({body}) => {
      const person = findByAddress(world, body.phoneNumberOrEmail)
      // An unknown address, a person without this shortcut and one who comes too late all get the
      // same refusal.
      if (!person?.firstLoginUntil || person.firstLoginUntil < clock.now()) {
        throw new Refusal(403, 'NOT_FIRST_LOGIN_AFTER_PRO_SIGN_UP')
      }
      // Cleared before the token is made, so the shortcut works once for each time it is granted.
      person.firstLoginUntil = undefined
      return createOtpAuthToken(backend, person, true)
    },
  )

  app.post('/authentication/one-time-passwords', {schema: address}, async ({body}) => {
    const person = found(findByAddress(world, body.phoneNumberOrEmail), 'USER_NOT_FOUND')
    const now = clock.now()
    const aMinuteAgo = clock.after(-MINUTE)
    // A sliding window: dropping what is older than a minute leaves the recent sendings to count.
    // The eleventh request within a minute is refused, and since it is not recorded, it does not
    // lengthen the wait.
    person.oneTimePasswordsSentAt = person.oneTimePasswordsSentAt.filter(
      sentAt => sentAt > aMinuteAgo,
    )
    if (person.oneTimePasswordsSentAt.length >= MAX_CODES_A_MINUTE) {
      throw new Refusal(429, 'TOO_MANY_REQUESTS', {message: 'Too many requests!'})
    }
    person.oneTimePasswordsSentAt.push(now)
    // Asking again replaces the record, so the ten minutes start anew.
    person.oneTimePassword = {expiresAt: clock.after(CODE_LIFE)}

    const {phoneNumber, email} = person
    const deliveries = [
      {type: 'SMS', to: phoneNumber, hint: phoneNumber && maskPhoneNumber(phoneNumber)},
      {type: 'EMAIL', to: email, hint: email && maskEmail(email)},
    ] as const
    for (const {type, to} of deliveries) {
      sendMessage(backend, type, to, `Your Zuvo verification code is ${CODE}`)
    }
    // Addresses that the person lacks are left out here, before the two lists are built. Both
    // lists therefore have the same order, and a hint belongs to the type at the same index.
    const sent = deliveries.filter(({to}) => to)
    return {
      deliveryType: sent.map(({type}) => type),
      deliveryAddressHint: sent.map(({hint}) => hint),
    }
  })

  app.post(
    '/authentication/one-time-passwords/tokens',
    {schema: {body: object({phoneNumberOrEmail: text, oneTimePassword: text})}},
    async ({body}) => {
      const person = found(findByAddress(world, body.phoneNumberOrEmail), 'USER_NOT_FOUND')
      // Comes before the code is looked at: during a lock even the right code is refused.
      if (person.codesLockedUntil && person.codesLockedUntil > clock.now()) {
        throw new Refusal(429, 'EXCEEDED_MAX_OTP_ATTEMPTS')
      }
      // Missing when no code was asked for or when the last one has been used.
      const expected = person.oneTimePassword
      if (!expected) throw new Refusal(400, 'INVALID_OTP')
      if (expected.expiresAt < clock.now()) throw new Refusal(400, 'EXPIRED_OTP')
      if (body.oneTimePassword !== CODE) {
        // Counted for the person: each new code would otherwise bring five more tries.
        person.wrongCodes += 1
        // Wrong tries one to four end here. The fifth starts a lock of 20 minutes and sets the
        // counter back to 0, so that five tries are open again after it.
        if (person.wrongCodes < MAX_WRONG_TRIES) throw new Refusal(400, 'INVALID_OTP')
        person.wrongCodes = 0
        person.codesLockedUntil = clock.after(LOCK)
        throw new Refusal(429, 'EXCEEDED_MAX_OTP_ATTEMPTS')
      }
      person.wrongCodes = 0
      // Uses the code up: the next login has to ask for another.
      person.oneTimePassword = undefined
      // While a passcode reset is under way the last argument is false, even for somebody whose
      // passcode is optional.
      return createOtpAuthToken(
        backend,
        person,
        person.passCodeOptional && !person.passCodeResetInProgress,
      )
    },
  )

  app.post('/authentication/users/me/passcode', {schema: passCode}, async request => {
    const {person, token} = verifiedPerson(backend, request)
    if (!token.maySetPin) throw new Refusal(403, 'PASSCODE_RESET_NOT_ALLOWED')
    // Exactly six digits, kept as text, so that a PIN such as 012345 does not lose its leading
    // zero.
    if (!/^\d{6}$/.test(request.body.passCode)) throw new Refusal(400, 'INVALID_PASSCODE_FORMAT')
    // Made before anything is changed: if this throws, the person and the token stay as they were.
    const session = createSession(backend, person)
    token.maySetPin = false
    // A new PIN also ends a reset and lifts a lock that wrong PINs have brought.
    person.pin = request.body.passCode
    person.passCodeOptional = false
    person.passCodeResetInProgress = false
    person.wrongPins = 0
    person.lockedUntil = undefined
    return session
  })

  app.post('/authentication/users/me/passcode/tokens', {schema: passCode}, async request => {
    const {person, token} = verifiedPerson(backend, request)
    const {passCode} = request.body
    // An empty passcode opens a session only if the token allows it and the person has no PIN.
    // Otherwise it goes on below and counts as a wrong try, unless a lock stands.
    if (passCode === '' && token.passCodeOptional && !person.pin)
      return createSession(backend, person)

    if (person.lockedUntil && person.lockedUntil > clock.now()) {
      throw new Refusal(429, 'EXCEEDED_MAX_PASSCODE_ATTEMPTS', {
        cannotRetryUntil: person.lockedUntil,
      })
    }
    if (person.pin && passCode === person.pin) {
      person.wrongPins = 0
      return createSession(backend, person)
    }
    person.wrongPins += 1
    // The first wrong PIN reports 4 remaining attempts and the fourth reports 1. The fifth falls
    // through to the lock, with the counter back at 0 for the time after it.
    if (person.wrongPins < MAX_WRONG_TRIES) {
      throw new Refusal(400, 'INVALID_PASSCODE', {
        remainingAttempts: MAX_WRONG_TRIES - person.wrongPins,
      })
    }
    person.wrongPins = 0
    person.lockedUntil = clock.after(LOCK)
    throw new Refusal(429, 'EXCEEDED_MAX_PASSCODE_ATTEMPTS', {cannotRetryUntil: person.lockedUntil})
  })

  app.post(
    '/authentication/users/me/passcode/tokens/refreshed',
    {schema: {body: object({token: text})}},
    async request => {
      const {person} = verifiedPerson(backend, request)
      const refreshToken = world.passCodeRefreshTokens.get(request.body.token)
      // An unknown token gives undefined here, which differs from the person's id, so it is
      // refused just like a token of somebody else or an expired one.
      if (refreshToken?.personId !== person.id || refreshToken.expiration < clock.now()) {
        throw new Refusal(401, 'INVALID_PASSCODE_REFRESH_TOKEN')
      }
      return createSession(backend, person)
    },
  )

  // Raises the flag and leaves the PIN in place; the flag falls when the passcode route stores a
  // new PIN.
  app.post('/authentication/users/me/passcode/reset', async request => {
    verifiedPerson(backend, request).person.passCodeResetInProgress = true
    return {}
  })
}

/*
 * Lets a professional sign up with a phone number. The person is found or added, gets a new
 * workspace unless they already represent one, and then has ten minutes for the first login.
 * Signing up can be repeated until the person has signed in.
 */
import {getCountryData, type TCountryCode} from 'countries-list'
import type {Backend} from '../backend'
import {MINUTE} from '../clock'
import {Refusal} from '../errors'
import {type App, object, oneOf, phoneNumber, text} from '../shape'
import {addMember, addOrganization, findOrAddPerson, organizationsOf} from '../world'

const REPRESENTATIVE = 'ORGANIZATION_REPRESENTATIVE'
const FIRST_LOGIN_WITHIN = 10 * MINUTE

const careGiver = object(
  {phoneNumber, country: text, version: oneOf('v2')},
  {gRecaptchaResponse: text},
)

/** Registers professionals who sign up by themselves. */
export const onboarding = (app: App, {world, clock}: Backend) => {
  app.post('/v1/care-givers', {schema: {body: careGiver}}, async ({body}) => {
    if (!body.gRecaptchaResponse) throw new Refusal(403, 'BOT_CHECK_FAILED')
    const now = clock.now()
    const countryCode = body.country
    const person = findOrAddPerson(world, {
      phoneNumber: body.phoneNumber,
      countryCode,
      createdAt: now,
    })
    if (person.signedIn) throw new Refusal(409, 'USER_EXISTS')

    // Somebody whose first login failed signs up once more.
    if (!organizationsOf(world, person, REPRESENTATIVE).length) {
      // The country is checked only as text, so the lookup may find nothing; the language is then
      // "en". Otherwise it is the country's first one, such as "sv" for "SE".
      const organization = addOrganization(world, {
        name: 'NEW_WORKSPACE',
        countryCode,
        languageCode: getCountryData(countryCode as TCountryCode)?.languages[0] ?? 'en',
        createdAt: now,
        initialEditionPending: true,
      })
      addMember(world, organization, person, REPRESENTATIVE, now)
    }
    // Set outside the branch, so that a repeated sign-up opens a new period, too.
    person.firstLoginUntil = clock.after(FIRST_LOGIN_WITHIN)
    return {}
  })
}

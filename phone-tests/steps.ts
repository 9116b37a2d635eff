import type {Scenario} from '../local-backend/controls/scenario'
import {scenarioMaker, type TestPerson} from '../local-backend/controls/scenario-maker'
import type {PhoneSystem} from './device/read-app'
import {startPhone} from './device/start-phone'

/** Steers the backend, or asks it what has happened. */
export const control = async (path: string, body?: object) => {
  const answer = await fetch(`${process.env.EXPO_PUBLIC_LOCAL_BACKEND}/controls/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: body && {'content-type': 'application/json'},
    body: body && JSON.stringify(body),
  })
  if (!answer.ok) throw new Error(await answer.text())
  return answer.json()
}

/** Makes workspaces and people of the test's own. */
export const makeScenario = scenarioMaker((path, body: Scenario) => control(path, body))

/** Starts a phone, and the app on it up to the person's first screen. */
export const signIn = async (os: PhoneSystem, {phoneNumber, pin}: TestPerson) => {
  const phone = startPhone(os)
  await phone.press('Log In')
  await phone.type(phoneNumber, 'Phone number')
  await phone.press('Next')
  await phone.type('111111', 'Enter 6-digit code')
  await phone.press('Next')
  await phone.type(pin, 'Digit 1 of 6')
  return phone
}

import {type APIRequestContext, expect} from '@playwright/test'

import type {CreatedScenario, Scenario} from '../local-backend/controls/scenario'
import {scenarioMaker, type TestPerson} from '../local-backend/controls/scenario-maker'

export type Person = TestPerson
type Role = 'INDIVIDUAL' | 'REPRESENTATIVE'

/** Steers the backend. */
export const control = async (request: APIRequestContext, path: string, data: object) => {
  const response = await request.post(`/controls/${path}`, {data})
  expect(response.ok(), await response.text()).toBe(true)
  return response.json()
}

/** Lets the person's next matching call fail. */
export const failOnce = (
  request: APIRequestContext,
  {id}: Person,
  fault: {path: string; method?: string; status?: number; body?: object},
) => control(request, 'faults', {status: 500, ...fault, person: id, times: 1})

/** Makes workspaces and people of the test's own. */
export const makeScenario = (request: APIRequestContext) =>
  scenarioMaker((path, data) => control(request, path, data))

/** Adds workspaces, people, and what they have together. */
export const addScenario = (
  request: APIRequestContext,
  scenario: Scenario,
): Promise<CreatedScenario> => control(request, 'scenario', scenario)

/** A patient of a workspace that is there already. */
export const addPatient = async (
  request: APIRequestContext,
  workspace: string,
  name: {firstName: string; lastName: string},
) => {
  const roles = [{workspace, role: 'ORGANIZATION_INDIVIDUAL' as const}]
  const [patient] = (await addScenario(request, {people: [{...name, roles}]})).people
  if (!patient) throw new Error('Nobody was added')
  return patient
}

type Details = Omit<
  Parameters<ReturnType<typeof makeScenario>>[1][string],
  'worksIn' | 'patientOf'
> & {clinic?: string}

/** Somebody of the test's own, in a clinic of their own. */
export const makePerson = async (
  request: APIRequestContext,
  roles: Role | Role[],
  {clinic = 'Harbour Clinic', ...details}: Details = {},
): Promise<Person & {workspaceId: string}> => {
  const joins = (role: Role) => ([roles].flat().includes(role) ? [clinic] : [])
  const made = await makeScenario(request)(
    {[clinic]: {}},
    {
      Elsa: {
        lastName: 'Nyström',
        worksIn: joins('REPRESENTATIVE'),
        patientOf: joins('INDIVIDUAL'),
        ...details,
      },
    },
  )
  return {...made.Elsa, workspaceId: made[clinic]?.uuid ?? ''}
}

/** The texts that somebody has got by SMS or e-mail. */
export const textsSentTo = async (request: APIRequestContext, to: string): Promise<string[]> => {
  const sent = await request.get('/controls/outbox', {params: {to}})
  return (await sent.json()).map(({text}: {text: string}) => text)
}

/** Gives a function that sends what the person's app would send. */
export const callAs = async (request: APIRequestContext, {phoneNumber, pin}: Person) => {
  const post = async (path: string, data: object, token = '', headers = {}) =>
    (
      await request.post(path, {data, headers: {authorization: `Bearer ${token}`, ...headers}})
    ).json()
  const address = {phoneNumberOrEmail: phoneNumber}
  const start = '/authentication/one-time-passwords'
  await post(start, address)
  const {otpToken} = await post(`${start}/tokens`, {...address, oneTimePassword: '111111'})
  const {passCodeTokensByRole} = await post(
    '/authentication/users/me/passcode/tokens',
    {passCode: pin},
    otpToken.token,
  )
  return (path: string, data: object, headers = {}) =>
    post(path, data, passCodeTokensByRole[0].passCodeToken.token, headers)
}

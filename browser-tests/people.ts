import {type APIRequestContext, expect, type Page} from '@playwright/test'

import type {CreatedScenario, Scenario} from '../local-backend/controls/scenario'
import {scenarioMaker, type TestPerson} from '../local-backend/controls/scenario-maker'

export type Person = TestPerson
type Role = 'INDIVIDUAL' | 'REPRESENTATIVE'

/** Screens beneath the one in front stay in the page. */
export const seen = (page: Page, text: string | RegExp) =>
  page.getByText(text).and(page.locator(':not(#root [inert] *)')).filter({visible: true})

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

/** From the phone number to the step after the one-time code. */
export const typeNumberAndCode = async (page: Page, {phoneNumber}: Pick<Person, 'phoneNumber'>) => {
  await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
  await page.keyboard.press('Enter')
  await page.getByRole('textbox', {name: /6-digit code/}).fill('111111')
  await page.keyboard.press('Enter')
}

/** The same from the start screen. */
export const proveAddress = async (page: Page, person: Pick<Person, 'phoneNumber'>) => {
  await page.getByRole('button', {name: 'Log In'}).click()
  await typeNumberAndCode(page, person)
}

export const typePin = async (page: Page, pin = '123456') => {
  await expect(page.getByRole('textbox', {name: 'Digit 1 of 6'})).toBeFocused()
  await page.keyboard.type(pin)
}

export const signIn = async (page: Page, person: Person) => {
  await page.goto('/')
  await proveAddress(page, person)
  if (person.pin) await typePin(page, person.pin)
}

/** From the page of an invitation to the conversation with who invited. */
export const acceptInvitation = async (
  page: Page,
  patient: Pick<Person, 'firstName' | 'lastName' | 'phoneNumber'>,
) => {
  await page.getByRole('link', {name: 'Open Zuvo'}).click()
  await proveAddress(page, patient)
  for (const title of ['Create your personal PIN', 'Confirm your personal PIN']) {
    await expect(page.getByText(title)).toBeVisible()
    await typePin(page)
  }
  await page.getByRole('textbox', {name: 'First name'}).fill(patient.firstName)
  await page.getByRole('textbox', {name: 'Last name'}).fill(patient.lastName)
  await page.keyboard.press('Enter')
  const email = `${patient.phoneNumber}@mail.example`
  await page.getByRole('textbox', {name: 'Email address'}).fill(email)
  await page.keyboard.press('Enter')
  await page.getByRole('button', {name: 'Confirm'}).click()
}

/** From the start screen to the list of a professional's patients. */
export const openPatients = async (page: Page, professional: Person) => {
  await signIn(page, professional)
  await page.getByRole('tab', {name: /^Patients/}).click()
}

/** From the start screen to the conversation with one patient, whoever looks after them. */
export const openPatient = async (page: Page, professional: Person, name: string) => {
  await openPatients(page, professional)
  await page.getByRole('searchbox', {name: 'Name, number or tag...'}).fill(name)
  await seen(page, name).click()
}

/** How many pictures each film on the page has shown. */
export const framesIn = (page: Page) =>
  page
    .locator('video')
    .evaluateAll(videos =>
      (videos as HTMLVideoElement[]).map(video => video.getVideoPlaybackQuality().totalVideoFrames),
    )

export const picture = {
  name: 'walk.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAQAAAACCAAAAABawyK/AAAAEklEQVR4nGNgiNryn+H/ligGABSMBBsz+Dn2AAAAAElFTkSuQmCC',
    'base64',
  ),
}

/** Sends a file by the paperclip's menu. */
export const share = async (
  page: Page,
  option: string,
  file: Parameters<Page['setInputFiles']>[1],
) => {
  await page.getByRole('button', {name: 'Share', exact: true}).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(option).click()
  await (await chooser).setFiles(file)
}

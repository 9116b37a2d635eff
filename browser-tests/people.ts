import {type APIRequestContext, expect, type Page} from '@playwright/test'

export interface Person {
  id: string
  individualId: string
  representativeId: string
  firstName: string
  phoneNumber: string
  email: string
  /** Empty for whoever has none. */
  pin: string
}
type Role = 'INDIVIDUAL' | 'REPRESENTATIVE'

/** Screens beneath the one in front stay in the page. */
export const seen = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({visible: true})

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

/** An empty text stands for "has none". */
interface Details {
  clinic?: string
  firstName?: string
  lastName?: string
  email?: string
  pin?: string
  passCodeOptional?: boolean
  /** Long ago, unless it says when. */
  createdAt?: string
}

/** Somebody of the test's own, in a clinic of their own. */
export const makePerson = async (
  request: APIRequestContext,
  roles: Role | Role[],
  {clinic: workspace = 'Harbour Clinic', ...details}: Details = {},
): Promise<Person & {workspaceId: string}> => {
  const {workspaces, people} = await control(request, 'scenario', {
    workspaces: [{name: workspace}],
    people: [
      {
        firstName: 'Elsa',
        lastName: 'Nyström',
        roles: [roles].flat().map(role => ({workspace, role: `ORGANIZATION_${role}`})),
        ...details,
      },
    ],
  })
  return {...people[0], workspaceId: workspaces[0].id}
}

/** From the phone number to the step after the one-time code. */
export const typeNumberAndCode = async (page: Page, {phoneNumber}: Person) => {
  await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
  await page.keyboard.press('Enter')
  await page.getByRole('textbox', {name: /6-digit code/}).fill('111111')
  await page.keyboard.press('Enter')
}

/** The same from the start screen. */
export const proveAddress = async (page: Page, person: Person) => {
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

/** From the start screen to the list of a professional's patients. */
export const openPatients = async (page: Page, professional: Person) => {
  await signIn(page, professional)
  await page.getByRole('tab', {name: /^Patients/}).click()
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

import {type APIRequestContext, expect, type Page, test} from '@playwright/test'
import {addScenario, control, makeScenario, type Person} from './people'
import {openPatients} from './steps'

/** Amira works in two clinics. Elsa is a patient of both, Karim of the first. */
const makeClinics = async (request: APIRequestContext) => {
  const {Harbour, Forest, Amira, Elsa} = await makeScenario(request)(
    {Harbour: {}, Forest: {}},
    {
      Amira: {lastName: 'Haddad', worksIn: ['Harbour', 'Forest']},
      Elsa: {lastName: 'Nyström', patientOf: ['Harbour', 'Forest']},
      Karim: {lastName: 'Lindqvist', patientOf: ['Harbour']},
    },
    {
      conversations: [
        {workspace: 'Harbour', patient: 'Elsa', messages: 1},
        {workspace: 'Harbour', patient: 'Karim', messages: 1},
        {workspace: 'Forest', patient: 'Elsa', messages: 1},
      ],
    },
  )
  const elsaWrites = ({uuid} = Harbour) =>
    addScenario(request, {
      messages: [{workspace: uuid, patient: Elsa.id, text: 'Should I wear the brace?'}],
    })
  return {amira: Amira, forest: Forest, elsaWrites}
}

const openBothPatients = async (page: Page, amira: Person) => {
  await openPatients(page, amira)
  await expect(page.getByText('2 patients')).toBeVisible()
}

const rowOf = (page: Page, name: string) => page.getByRole('button', {name})
const tabBar = (page: Page) => page.getByTestId('mainTabPatient')

test('a professional finds a patient and opens the conversation', async ({page, request}) => {
  const {amira} = await makeClinics(request)
  await openBothPatients(page, amira)
  const search = page.getByRole('searchbox')

  await search.fill('nobody')
  await expect(rowOf(page, 'Karim Lindqvist')).toBeHidden()
  await expect(page.getByRole('status').getByText('0 of 2 patients')).toBeVisible()
  await page.getByRole('button', {name: 'Clear search'}).click()
  await page.keyboard.type('KARIM')
  await expect(page.getByText('1 of 2 patients')).toBeVisible()
  await expect(rowOf(page, 'Elsa Nyström')).toBeHidden()
  await rowOf(page, 'Karim Lindqvist').click()
  await expect(page).toHaveURL(/contacts\/chat/)
})

test('a patient who leaves the list while other screens hide it is found again', async ({
  page,
  request,
}) => {
  const {amira, elsaWrites} = await makeClinics(request)
  await openBothPatients(page, amira)
  await rowOf(page, 'Elsa Nyström').click()
  await page.getByRole('button', {name: /^Elsa Nyström/}).click()
  await page.getByRole('button', {name: 'Assign / Unassign'}).click()
  const refreshed = page.waitForResponse(/chat\/groups/)
  await elsaWrites()
  await refreshed
  await page.getByRole('checkbox', {name: /Amira/}).click()
  await page.getByRole('button', {name: 'Done'}).click()
  await expect(page.getByText('Assigned to')).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(page.getByText('1 patients')).toBeVisible()
  await page.getByRole('searchbox').fill('Elsa')
  await expect(rowOf(page, 'Elsa Nyström')).toBeVisible()
})

test('a message is counted at once, in its own workspace only', async ({page, request}) => {
  const {amira, forest, elsaWrites} = await makeClinics(request)
  await openBothPatients(page, amira)
  // An open conversation counts even when all of it has been read.
  await expect(tabBar(page)).toHaveAccessibleName('Patients, 2 unread')

  await elsaWrites()
  await elsaWrites()
  await expect(rowOf(page, 'Elsa Nyström').getByLabel('2 unread')).toBeVisible()
  await expect(tabBar(page)).toHaveAccessibleName('Patients, 3 unread')

  for (let count = 0; count < 4; count++) await elsaWrites(forest)
  await page.getByRole('button', {name: 'Workspaces'}).click()
  await page.getByRole('button', {name: 'Forest, 4 unread'}).click()
  await expect(tabBar(page)).toHaveAccessibleName('Patients, 4 unread')
})

test('a conversation marked resolved no longer waits, until it is opened again', async ({
  page,
  request,
}) => {
  const {amira} = await makeClinics(request)
  await openBothPatients(page, amira)
  await rowOf(page, 'Karim Lindqvist').click()
  await page.getByRole('button', {name: 'Mark resolved'}).click()
  await expect(page.getByText(/^By Amira H\. Today/)).toBeVisible()

  await page.goBack()
  await expect(tabBar(page)).toHaveAccessibleName('Patients, 1 unread')
  await expect(rowOf(page, 'Karim Lindqvist').getByLabel('unread')).toBeHidden()
  // A row that has just moved takes no press.
  await page.waitForTimeout(600)

  await rowOf(page, 'Karim Lindqvist').click()
  await page.getByRole('button', {name: 'Mark unresolved'}).click()
  await expect(page.getByRole('button', {name: 'Mark resolved'})).toBeEnabled()
  await page.goBack()
  await expect(tabBar(page)).toHaveAccessibleName('Patients, 2 unread')
})

test('whoever goes through many patients by keyboard misses nobody', async ({page, request}) => {
  const names = Array.from({length: 30}, (_, index) => `Patient${index + 10}`)
  const {Amira} = await makeScenario(request)(
    {Harbour: {}},
    {
      Amira: {worksIn: ['Harbour']},
      ...Object.fromEntries(names.map(name => [name, {patientOf: ['Harbour' as const]}])),
    },
  )
  await openPatients(page, Amira)
  await page.getByRole('tab', {name: 'Patients', exact: true}).first().click()
  await expect(page.getByText('30 patients')).toBeVisible()
  const focused = [] as string[]
  for (const _ of names) {
    await page.keyboard.press('Tab')
    await page.waitForTimeout(100)
    const text = await page.evaluate(() => document.activeElement?.textContent)
    focused.push(text?.match(/Patient\d\d/)?.[0] ?? 'nobody')
  }
  expect(focused.sort()).toEqual(names)
})

test('the list stays where it is when a patient who has been read moves down', async ({
  page,
  request,
}) => {
  const names = Array.from({length: 30}, (_, index) => `Patient${index + 10}`)
  const {Harbour, Amira, ...patients} = await makeScenario(request)(
    {Harbour: {disabledFeatures: ['MARK_CHAT_RESOLVED']}},
    {
      Amira: {worksIn: ['Harbour']},
      ...Object.fromEntries(names.map(name => [name, {patientOf: ['Harbour' as const]}])),
    },
    {conversations: names.map(patient => ({workspace: 'Harbour', patient, messages: 0}))},
  )
  for (const {id} of Object.values<Person>(patients).slice(0, 8)) {
    const message = {workspace: Harbour.uuid, patient: id, text: 'May I run?'}
    await addScenario(request, {messages: [message]})
  }
  await openPatients(page, Amira)
  await expect(page.getByText('30 patients')).toBeVisible()
  // A row that has just moved takes no press.
  await page.waitForTimeout(600)
  await control(request, 'faults', {path: '.', person: Amira.id, delayMs: 600})
  await rowOf(page, 'Patient17').click()
  await page.waitForTimeout(1_500)
  await page.getByRole('button', {name: 'Back'}).click()
  // The row moves on the screen, and a moment later in the page.
  await page.waitForTimeout(2_000)
  await expect(rowOf(page, 'Patient17')).toBeFocused()
  await expect(rowOf(page, 'Patient17')).not.toBeInViewport()
  await expect(rowOf(page, 'Patient16')).toBeInViewport()
})

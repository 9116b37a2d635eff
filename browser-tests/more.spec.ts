import {expect, type Page, test} from '@playwright/test'
import {control, failOnce, makePerson, type Person} from './people'
import {signIn} from './steps'

const settingsOf = {INDIVIDUAL: '/patient/more', REPRESENTATIVE: '/settings'}

const openSettings = async (page: Page, person: Person, role: keyof typeof settingsOf) => {
  await signIn(page, person)
  await expect(page).toHaveURL(/\/(patient|pro)\//)
  await page.goto(settingsOf[role])
  await expect(page.getByRole('heading', {name: 'Settings'})).toBeVisible()
}

const forPatients = ['User terms']
const withoutPin = ['Create your PIN code']
const forAll = ['Support and help', 'Clear settings', 'Delete Zuvo account', 'Logout']

for (const {who, role, details, rows, missing} of [
  {
    who: 'a patient without a PIN',
    role: 'INDIVIDUAL',
    details: {passCodeOptional: true},
    rows: [...forAll, ...forPatients, ...withoutPin],
    missing: [],
  },
  {
    who: 'a professional',
    role: 'REPRESENTATIVE',
    details: {},
    rows: forAll,
    missing: [...forPatients, ...withoutPin],
  },
] as const) {
  test(`${who} finds the settings that are for them, and changes the name`, async ({
    page,
    request,
  }) => {
    await openSettings(page, await makePerson(request, role, details), role)
    for (const name of rows) await expect(page.getByRole('button', {name})).toBeVisible()
    for (const name of missing) await expect(page.getByRole('button', {name})).toHaveCount(0)

    const name = page.getByRole('button', {name: 'Your name'})
    await expect(name).toContainText('Elsa Nyström')
    await name.click()
    await page.getByRole('textbox', {name: 'Last name'}).fill('Berg')
    await page.getByRole('button', {name: 'Done'}).click()
    await expect(name).toContainText('Elsa Berg')
  })
}

test('whoever goes back while a new name is on its way stays in the settings', async ({
  page,
  request,
}) => {
  const person = await makePerson(request, 'REPRESENTATIVE')
  await openSettings(page, person, 'REPRESENTATIVE')
  const name = page.getByRole('button', {name: 'Your name'})
  await name.click()
  const fault = {path: '/users/', method: 'PATCH', isHeld: true, times: 1, person: person.id}
  const {id} = await control(request, 'faults', fault)
  const lastName = page.getByRole('textbox', {name: 'Last name'})
  await lastName.fill('Berg')
  await page.getByRole('button', {name: 'Done'}).click()
  await page.goBack()
  await expect(lastName).toHaveCount(0)
  await request.delete(`/controls/faults/${id}`)
  await expect(name).toContainText('Elsa Berg')
  await expect(page).toHaveURL('/settings')
})

test('a PIN is created by way of a new code', async ({page, request}) => {
  const person = await makePerson(request, 'INDIVIDUAL', {passCodeOptional: true})
  await openSettings(page, person, 'INDIVIDUAL')
  const create = async () => {
    await page.getByRole('button', {name: 'Create your PIN code'}).click()
    await page.getByRole('button', {name: 'Create PIN code'}).click()
  }
  await failOnce(request, person, {method: 'POST', path: 'passcode/reset'})
  await create()
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  await create()
  await page.getByRole('textbox').fill('111111')
  await page.getByRole('button', {name: 'Next'}).click()
  await expect(page.getByRole('heading', {name: 'Create your personal PIN-code'})).toBeVisible()
})

test('an account is deleted after the question, and a failure says so', async ({page, request}) => {
  const person = await makePerson(request, 'REPRESENTATIVE')
  await openSettings(page, person, 'REPRESENTATIVE')
  await page.getByRole('button', {name: 'Delete Zuvo account'}).click()
  const answer = async (name: string) => {
    await page.getByRole('button', {name: 'Delete Zuvo account'}).click()
    await page.getByRole('dialog').getByRole('button', {name}).click()
  }

  await failOnce(request, person, {method: 'DELETE', path: '_self'})
  await answer('Cancel')
  await answer('Delete')
  const failure = page.getByText('Your account could not be deleted. Try again.')
  await expect(failure.filter({visible: true})).toBeVisible()
  await answer('Delete')

  await page.getByRole('button', {name: 'Log In'}).click()
  await page.getByRole('textbox').fill(person.phoneNumber)
  await page.getByRole('button', {name: 'Next'}).click()
  await expect(page.getByText('This phone number is not associated')).toBeVisible()
})

test('clearing the settings forgets the login on this device', async ({page, request}) => {
  await openSettings(page, await makePerson(request, 'REPRESENTATIVE'), 'REPRESENTATIVE')
  await page.getByRole('button', {name: 'Clear settings'}).click()
  await page.getByRole('button', {name: 'Clear data'}).click()
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
})

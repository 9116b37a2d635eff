import {expect, type Page, test} from '@playwright/test'
import {control, makePerson, makeScenario, textsSentTo} from './people'
import {acceptInvitation, openPatients} from './steps'

const newNumber = () => `+4672${String(Math.random()).slice(2, 9)}`

/** From the list of patients to the page that the new one will get. */
const previewInvitation = async (page: Page, phoneNumber: string) => {
  await page.getByRole('button', {name: 'Add', exact: true}).click()
  await page.getByRole('dialog').getByRole('button', {name: 'New patient'}).click()
  await page.getByRole('button', {name: /Enter manually/}).click()
  await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
  await page.getByRole('button', {name: 'Add 1 patient'}).click()
  await page.getByRole('textbox', {name: 'Message'}).fill('Nice to meet you!\nMaja')
  await page.getByRole('button', {name: 'Next'}).click()
}
const send = (page: Page) => page.getByRole('button', {name: /^Send invite/}).click()

test('a new patient comes by the invitation into the conversation with who invited', async ({
  page,
  browser,
  request,
}) => {
  const phoneNumber = newNumber()
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await openPatients(page, professional)
  await previewInvitation(page, phoneNumber)
  await expect(page.frameLocator('iframe').getByText('Nice to meet you!')).toBeVisible()
  // Only the answer is lost.
  await control(request, 'faults', {
    ...{path: '/individuals$', method: 'POST', person: professional.id},
    ...{isLost: true, times: 1},
  })
  await send(page)
  await page.getByRole('button', {name: 'Ok, sounds good!'}).click()

  await page.getByRole('button', {name: /Pending/}).click()
  await expect(page.getByText(/hasn't joined/)).toBeVisible()

  const phone = await browser.newPage({viewport: {width: 390, height: 844}})
  const [text = '', ...others] = await textsSentTo(request, phoneNumber)
  expect(others).toEqual([])
  await phone.goto(text.match(/http\S+/)?.[0] ?? '')
  await expect(phone.getByText('Nice to meet you!')).toBeVisible()
  await acceptInvitation(phone, {firstName: 'Ada', lastName: 'Alm', phoneNumber})
  await phone.getByRole('textbox', {name: 'Type in your message'}).fill('Hello, here I am.')
  await phone.keyboard.press('Enter')
  await expect(page.getByText('Hello, here I am.')).toBeVisible()
  await expect(page.getByText(/hasn't joined/)).toBeHidden()
})

test('an invitation that takes its time leaves the conversation that is open by then', async ({
  page,
  request,
}) => {
  const {amira} = await makeScenario(request)(
    {harbour: {}},
    {amira: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await openPatients(page, amira)
  await previewInvitation(page, newNumber())
  const {id} = await control(request, 'faults', {
    ...{path: '/individuals$', method: 'POST', person: amira.id},
    ...{isHeld: true, times: 1},
  })
  await send(page)
  for (const address of [/message/, /add$/, /add-patients/, /pro\/contacts/]) {
    await page.goBack()
    await expect(page).toHaveURL(address)
  }
  await page.getByText('Patients', {exact: true}).filter({visible: true}).first().click()
  await page.getByRole('button', {name: 'Elsa Tester'}).click()
  const patients = page.waitForResponse(/\/organizations\/[^/]+$/)
  await request.delete(`/controls/faults/${id}`)
  await patients
  await expect(page.getByRole('heading', {name: 'Elsa Tester'})).toBeVisible()
})

import {type APIRequestContext, expect, type Page, test} from '@playwright/test'
import {control, failOnce, makePerson, makeScenario, type Person} from './people'
import {signIn, typePin} from './steps'

// Some patients are far from their clinic.
test.use({timezoneId: 'America/New_York'})

test('whoever has no name and no e-mail address yet is asked for both', async ({page, request}) => {
  const other = await makePerson(request, 'INDIVIDUAL')
  const patient = await makePerson(request, 'INDIVIDUAL', {firstName: '', lastName: '', email: ''})
  const next = page.getByRole('button', {name: 'Next'})
  await signIn(page, patient)

  await page.getByRole('textbox', {name: 'First name'}).fill('Ada')
  await expect(next).toBeDisabled()
  await page.getByRole('textbox', {name: 'Last name'}).fill('Alm')
  await failOnce(request, patient, {method: 'PATCH', path: '/users/'})
  await page.keyboard.press('Enter')
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  await next.click()

  const email = page.getByRole('textbox', {name: 'Email address'})
  const giveEmail = async (address: string, answer = 'Confirm') => {
    await email.fill(address)
    await next.click()
    await expect(page.getByRole('dialog')).toContainText(address)
    await page.getByRole('button', {name: answer}).click()
  }
  await giveEmail('ada@mail', 'Edit')
  await expect(email).toHaveValue('ada@mail')
  await giveEmail('ada@mail')
  await expect(page.getByText('Email address is not valid.')).toBeVisible()
  await giveEmail(other.email)
  await expect(page.getByText('This email is already in use.')).toBeVisible()
  await giveEmail(`Ada-${patient.id}@mail.example`)
  await expect(page).toHaveURL('/patient/messages')
})

test('a workspace without a name gets one before it is entered', async ({page, request}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE', {clinic: 'NEW_WORKSPACE'})
  const name = page.getByRole('textbox', {name: 'Jane Doe Psychology Clinic'})
  const question = page.getByRole('dialog', {name: /Discard changes/})
  await signIn(page, professional)

  await expect(name).toBeVisible()
  await page.reload()
  await name.fill('  ')
  await expect(page.getByRole('button', {name: 'Next'})).toBeDisabled()
  await name.fill(' Ek Physio ')
  await page.goBack()
  await question.getByRole('button', {name: 'Continue edit'}).click()
  await expect(name).toHaveValue(' Ek Physio ')
  await page.getByRole('button', {name: 'Logout'}).click()
  await question.getByRole('button', {name: 'Discard'}).click()

  await page.getByRole('button', {name: 'Log In'}).click()
  await page.getByRole('textbox', {name: 'Phone number'}).fill(professional.phoneNumber)
  await page.keyboard.press('Enter')
  await typePin(page)
  await name.fill(' Ek Physio ')
  await failOnce(request, professional, {method: 'PATCH', path: professional.workspaceId})
  await page.keyboard.press('Enter')
  await expect(page.getByText('Something went wrong when saving your workspace')).toBeVisible()
  await expect(page.getByRole('button', {name: 'Next'})).toBeEnabled()
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/pro/home')
  await page.goto('/settings')
  await expect(page.getByRole('heading', {name: 'Ek Physio', exact: true})).toBeVisible()
})

test('by the sign-up link patients learn how to get in, and nobody signs up without a number', async ({
  page,
}) => {
  await page.goto('/app/onboarding')
  await page.getByRole('button', {name: 'I’m a healthcare professional'}).click()
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  await page.getByRole('button', {name: "I'm a patient"}).click()
  await expect(page.getByText('you need to be invited by your healthcare')).toBeVisible()
  await expect(page.getByRole('link', {name: 'Support'})).toBeVisible()
  await page.getByRole('button', {name: 'Back'}).click()
  await expect(page.getByText('Please tell us who you are')).toBeVisible()
})

test('after a sign-up the first login needs no code, and leads to the welcome', async ({
  page,
  request,
}) => {
  const phoneNumber = `+4673${Date.now().toString().slice(-7)}`
  await request.post('/v1/care-givers', {
    data: {phoneNumber, country: 'SE', gRecaptchaResponse: 'proof', version: 'v2'},
  })
  await page.goto('/')
  await page.getByRole('button', {name: 'Log In'}).click()
  await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
  await page.keyboard.press('Enter')
  await expect(page.getByText('Let’s start by creating your business profile.')).toBeVisible()
})

const inviteNewPatient = async (request: APIRequestContext) => {
  const createdAt = new Date().toISOString()
  const appointment = {workspace: 'Clinic', owner: 'Ida', patient: 'Per'}
  const {Per} = await makeScenario(request)(
    {Clinic: {}},
    {Ida: {lastName: 'Ek', worksIn: ['Clinic']}, Per: {createdAt, patientOf: ['Clinic']}},
    {
      appointments: [
        {...appointment, title: 'Later', startDateTime: '2099-01-01T10:00:00Z'},
        {...appointment, title: 'First talk'},
      ],
    },
  )
  return Per
}
const repliesOf = async (request: APIRequestContext, {id}: Person) => {
  const path = `/controls/requests?path=/chat/groups/messages&person=${id}`
  const requests: {method: string; body: {text: string}}[] = await (await request.get(path)).json()
  return requests.filter(({method}) => method === 'POST').map(({body}) => body.text)
}
const reply = (page: Page, name: RegExp) => page.getByRole('button', {name}).click()

for (const [answer, button] of [
  ['Hi, I’ll attend', /attend/],
  ['I have to reschedule', /reschedule/],
] as const) {
  test(`a new patient is asked about the first appointment until the clinic has the answer "${answer}"`, async ({
    page,
    request,
  }) => {
    const patient = await inviteNewPatient(request)
    await signIn(page, patient)
    await expect(page.getByText('You have been invited by Ida Ek')).toBeVisible()
    await expect(page.getByText('First talk')).toBeVisible()

    await failOnce(request, patient, {method: 'POST', path: '/chat/groups/messages'})
    await reply(page, button)
    await expect(page).toHaveURL('/patient/messages')

    await page.goto('/')
    await reply(page, button)
    await expect(page).toHaveURL('/patient/messages')
    const replies = await repliesOf(request, patient)
    expect(replies).toHaveLength(2)
    // The clinic reads when it is there.
    expect(replies[1]).toMatch(new RegExp(`^${answer}.*\nFirst talk\\. .*\\(UTC\\+0[12]:00\\)`))

    await page.goto('/')
    await expect(page).toHaveURL('/patient/messages')
  })
}

const makeNewProfessional = async (request: APIRequestContext) => {
  const createdAt = new Date().toISOString()
  const {Ida} = await makeScenario(request)(
    {Clinic: {}},
    {Ida: {createdAt, worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
    {appointments: [{workspace: 'Clinic', owner: 'Ida', patient: 'Per', title: 'First talk'}]},
  )
  return Ida
}

test('a new professional with appointments sees these at the first login on a device', async ({
  page,
  request,
}) => {
  await signIn(page, await makeNewProfessional(request))
  await expect(page).toHaveURL('/pro/meetings')
  await page.goto('/')
  await expect(page).toHaveURL('/pro/home')
})

test('a new professional who is doing something when the appointments come goes on with that', async ({
  page,
  request,
}) => {
  const professional = await makeNewProfessional(request)
  const fault = {path: '/meetings$', isHeld: true, times: 1, person: professional.id}
  const {id} = await control(request, 'faults', fault)
  await signIn(page, professional)
  await page.getByRole('link', {name: 'Add a patient'}).click()
  const phoneNumber = page.getByRole('textbox', {name: 'Phone number'})
  await expect(phoneNumber).toBeVisible()
  const meetings = page.waitForResponse(/\/meetings$/)
  await request.delete(`/controls/faults/${id}`)
  await meetings
  await phoneNumber.pressSequentially('701740611')
  await expect(page).toHaveURL('/contacts/add')
})

test('going back from the question about the appointment ends the login, also after a reload', async ({
  page,
  request,
}) => {
  await signIn(page, await inviteNewPatient(request))
  const question = 'You have been invited by Ida Ek'
  await expect(page.getByText(question)).toBeVisible()
  await page.reload()
  // In the very moment when it shows.
  await page.waitForFunction(text => {
    const isShown = document.body.textContent.includes(text)
    if (isShown) history.back()
    return isShown
  }, question)
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  await expect(page).toHaveURL('/')
})

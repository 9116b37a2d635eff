import {type APIRequestContext, expect, test} from '@playwright/test'

import {callAs, control, failOnce, makePerson, makeScenario, type Person} from './people'
import {signIn} from './steps'

test('who is both a patient and a professional chooses', async ({page, request}) => {
  const person = await makePerson(request, ['INDIVIDUAL', 'REPRESENTATIVE'])
  await signIn(page, person)
  const next = page.getByRole('button', {name: 'Next'})
  const asPatient = page.getByRole('radio', {name: /patient/})
  await expect(next).toBeDisabled()

  await failOnce(request, person, {path: '^/organizations/[^/]+$'})
  await page.getByRole('radio', {name: /Professional/}).click()
  await next.click()
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  await expect(next).toBeDisabled()

  await asPatient.press(' ')
  await next.click()
  await expect(page).toHaveURL(/\/patient\//)
})

type Inviter = Person & {workspaceId: string}

const invite = async (request: APIRequestContext, inviter: Inviter, {phoneNumber}: Person) => {
  const post = await callAs(request, inviter)
  await post(`/organizations/${inviter.workspaceId}/orgRepInvitations`, {
    phoneNumber,
    inviterId: inviter.representativeId,
  })
}

test('an invited colleague joins by the activation code', async ({page, request}) => {
  const colleague = await makePerson(request, [])
  await invite(request, await makePerson(request, 'REPRESENTATIVE'), colleague)
  await signIn(page, colleague)
  await expect(page.getByText('Join the Harbour Clinic workspace')).toBeVisible()

  const code = page.getByRole('textbox', {name: 'Enter the 6-digit code'})
  await code.fill('222222')
  await code.press('Enter')
  await expect(page.getByText('The activation code you’ve entered is incorrect.')).toBeVisible()

  // The code is accepted then, and can't be sent again.
  await failOnce(request, colleague, {path: 'passcode/tokens/refreshed'})
  await code.fill('111111')
  await code.press('Enter')
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  await page.getByRole('button', {name: 'Next'}).click()
  await expect(page).toHaveURL(/\/pro\/home/)
})

test('a professional joins a further clinic from the side menu', async ({page, request}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await invite(request, await makePerson(request, 'REPRESENTATIVE'), professional)
  await signIn(page, professional)
  const openMenu = () => page.getByRole('button', {name: 'Workspaces'}).click()
  const invitation = page.getByRole('button', {name: /Tap to activate/})

  await openMenu()
  await invitation.click()
  await page.getByRole('button', {name: 'Back'}).click()
  await invitation.click()
  await page.getByRole('textbox', {name: 'Enter the 6-digit code'}).fill('111111')
  await page.getByRole('button', {name: 'Next'}).click()
  await openMenu()
  await expect(page.getByRole('button', {name: 'Harbour Clinic'})).toHaveCount(2)
  await expect(invitation).toHaveCount(0)
})

test('the side menu stays when a double click has opened it', async ({page, request}) => {
  await signIn(page, await makePerson(request, 'REPRESENTATIVE'))
  await page.getByRole('button', {name: 'Workspaces'}).dblclick()
  // The second half had closed it as it came.
  await page.waitForTimeout(500)
  await page.getByRole('button', {name: 'Close'}).first().click({timeout: 5_000})
})

test.describe('in a phone browser', () => {
  const viewport = {width: 390, height: 844}
  test.use({viewport, isMobile: true})

  test('a clinic that can not be opened is tried again', async ({page, request}) => {
    const {Meadow, Lucie} = await makeScenario(request)(
      {Harbour: {}, Meadow: {}},
      {Lucie: {worksIn: ['Harbour', 'Meadow']}},
    )
    await signIn(page, Lucie)
    await page.getByRole('tab', {name: 'Patients'}).click()
    await page.getByRole('button', {name: 'Workspaces'}).click()
    const openInVain = async (answer: string) => {
      // The menu asks for the clinic, too, so one failure alone may not meet its opening.
      const fault = {path: `/organizations/${Meadow.uuid}$`, status: 500, person: Lucie.id}
      const {id} = await control(request, 'faults', fault)
      await page.getByRole('button', {name: 'Meadow'}).click()
      const button = page.getByRole('dialog').getByRole('button', {name: answer})
      await expect(button).toBeVisible()
      await request.delete(`/controls/faults/${id}`)
      await button.click()
      await expect(button).toHaveCount(0)
    }
    await openInVain('Cancel')
    await openInVain('Try again')
    await expect(page.getByText('No assigned patients')).toBeVisible()
    await expect(page.getByRole('heading', {name: 'Meadow'})).toBeVisible()
    // Phones make the whole page smaller when something lies outside.
    expect(await page.evaluate(() => innerWidth)).toBe(viewport.width)
  })
})

import {readFile} from 'node:fs/promises'
import {expect, test} from '@playwright/test'
import {control, failOnce, openPatients, type Person, signIn} from './people'

test('a patient answers a form that a professional shares, reads and exports', async ({
  page,
  browser,
  request,
}) => {
  const inRole = (role: string) => [{workspace: 'Harbour', role: `ORGANIZATION_${role}`}]
  const {people} = await control(request, 'scenario', {
    workspaces: [{name: 'Harbour'}],
    people: [
      {firstName: 'Amira', lastName: 'Haddad', roles: inRole('REPRESENTATIVE')},
      {firstName: 'Elsa', lastName: 'Nyström', roles: inRole('INDIVIDUAL')},
    ],
    conversations: [{workspace: 'Harbour', patient: 'Elsa', messages: 1}],
    forms: [{workspace: 'Harbour', title: 'Knee check-up', questions: ['Which knee?', 'Since?']}],
  })
  const [amira, elsa] = people as [Person, Person]
  const phone = await browser.newPage({viewport: {width: 390, height: 844}})
  await signIn(phone, elsa)
  await openPatients(page, amira)
  await page.getByRole('button', {name: 'Elsa Nyström'}).click()
  await page.getByRole('button', {name: 'Share', exact: true}).click()
  await page.getByText('Share form').click()
  await page.getByRole('button', {name: 'Knee check-up'}).click()

  await phone.getByRole('button', {name: 'See form'}).click()
  const field = phone.getByRole('textbox', {name: 'Add your answer...'})
  await failOnce(request, elsa, {path: '/individualForms/', method: 'PUT'})
  await field.fill('The left')
  await field.press('Enter')
  await expect(phone.getByText('The answer could not be sent.')).toBeVisible()
  await expect(field).toHaveValue('The left')
  await field.press('Enter')
  await expect(phone.getByText('Question 2 (2)')).toBeVisible()

  // Another day.
  await field.fill('Since Mon')
  await phone.reload()
  await phone.getByRole('button', {name: 'See form'}).click()
  await expect(field).toHaveValue('Since Mon')
  await field.fill('Since May')
  await field.press('Enter')
  await expect(phone.getByText('Thank you!')).toBeVisible()
  await phone.getByRole('button', {name: /^The left/}).click()
  await field.fill('The right')
  await field.press('Enter')

  await page.getByRole('button', {name: 'See form'}).last().click()
  await expect(page.getByText('The right')).toBeVisible()
  await expect(page.getByText('Since May')).toBeVisible()
  await page.getByRole('button', {name: 'Export'}).click()
  const download = page.waitForEvent('download')
  await page.getByRole('button', {name: 'Confirm'}).click()
  const file = await readFile(await (await download).path())
  expect(file.subarray(0, 5).toString()).toBe('%PDF-')
})

import {expect, test} from '@playwright/test'

import {makePerson} from './people'
import {signIn} from './steps'

test('the address of the logout asks first; a logout in one tab is one in all, and "back" stays at the start screen', async ({
  page,
  context,
  request,
}) => {
  await signIn(page, await makePerson(request, 'REPRESENTATIVE'))
  await expect(page.getByRole('tab', {name: 'Patients'})).toBeVisible()
  const other = await context.newPage()
  await other.goto('/')
  await expect(other.getByRole('tab', {name: 'Patients'})).toBeVisible()

  await other.goto('/logout')
  await other.getByRole('button', {name: 'Cancel'}).click()
  await expect(other.getByRole('tab', {name: 'Patients'})).toBeVisible()
  await other.goto('/logout')
  await other.getByRole('button', {name: 'Log out'}).click()
  await expect(other.getByRole('button', {name: 'Log In'})).toBeVisible()
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  await other.goBack()
  await expect(other.getByRole('button', {name: 'Log In'})).toBeVisible()
})

test('the address of the logout leaves no login behind that a PIN would not keep others out of', async ({
  page,
  request,
}) => {
  await signIn(page, await makePerson(request, 'INDIVIDUAL', {passCodeOptional: true, pin: ''}))
  await expect(page).toHaveURL(/\/patient\//)
  await page.goto('/logout')
  await page.getByRole('button', {name: 'Log out'}).click()
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  const stored = await page.evaluate(() => Object.keys(localStorage))
  expect(stored.filter(key => key.startsWith('DV_SESSION'))).toEqual([])
})

import {expect, test} from '@playwright/test'

test('the start screen shows, in English', async ({page}) => {
  await page.goto('/')
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  await expect(page.getByText('By logging in I accept')).toBeVisible()
  await expect(page.getByTestId('splash')).toHaveCount(0)
})

test.describe('on a Swedish device', () => {
  test.use({locale: 'sv-SE'})

  test('the start screen shows in Swedish, also when the texts can not be fetched again', async ({
    page,
    context,
  }) => {
    await page.goto('/')
    await expect(page.getByRole('button', {name: 'Logga in'})).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('lang', 'sv')

    await context.route('**/translations/**', route => route.abort())
    await page.reload()
    await expect(page.getByRole('button', {name: 'Logga in'})).toBeVisible()
  })
})

test('without the translation store the app has its own English texts', async ({page}) => {
  await page.route('**/translations/**', route => route.abort())
  await page.goto('/')
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
})

for (const path of ['/no-such-page', '/logout', '/pro/contacts', '/login/enter-passcode']) {
  test(`the address ${path} leads whoever isn't signed in to the start screen`, async ({page}) => {
    await page.goto(path)
    await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
    await expect(page).toHaveURL(/\/$/)
  })
}

test('a guest who opens the address of a call gets to it', async ({page}) => {
  await page.goto('/meetings/abcd-efgh-ijkl/call')
  await expect(page.getByText('Enter your name')).toBeVisible()
  await expect(page.getByTestId('splash')).toHaveCount(0)
})

test('nothing on the page is refused by its own security policy', async ({page}) => {
  const refused: string[] = []
  page.on('console', message => {
    if (message.text().includes('Content Security Policy')) refused.push(message.text())
  })
  await page.goto('/')
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  expect(refused).toEqual([])
})

test('a page whose screens went with an update is loaded anew before it shows any error', async ({
  page,
}) => {
  await page.goto('/app/onboarding')
  const patient = page.getByRole('button', {name: "I'm a patient"})
  await expect(patient).toBeVisible()

  const code = '**/_expo/static/js/**'
  await page.route(code, route => route.fulfill({status: 404}))
  await page.route('/', route => route.fulfill({body: '<script src="/index-newer.js">'}))
  await page.route('/app/**', async route => {
    await page.unroute(code)
    await route.continue()
  })
  await patient.click()
  await expect(page.getByText(/please contact your local clinic/)).toBeVisible()
})

test('while old and new servers answer in turn, a page is loaded anew only once', async ({
  page,
}) => {
  await page.goto('/app/onboarding')
  const patient = page.getByRole('button', {name: "I'm a patient"})
  await expect(patient).toBeVisible()
  let loads = 0
  page.on('load', () => {
    loads += 1
  })

  await page.route('**/AppOnboardingPatient-*', route => route.fulfill({status: 404}))
  // The update has left the start of the app as it was.
  await page.route('/', async route => {
    const body = await (await route.fetch()).text()
    await route.fulfill({body: body.replace('__common-', '__common-0')})
  })
  await patient.click()
  await expect(page.getByRole('button', {name: 'Error, tap to try again'})).toBeVisible()
  expect(loads).toBe(1)
})

test('a screen opens once the login page of a Wi-Fi no longer stands in for its code', async ({
  page,
}) => {
  await page.goto('/app/onboarding')
  const patient = page.getByRole('button', {name: "I'm a patient"})
  await expect(patient).toBeVisible()
  await page.route('**/*', route => route.fulfill({body: '<h1>Welcome', contentType: 'text/html'}))
  await patient.click()
  const again = page.getByRole('button', {name: 'Error, tap to try again'})
  await again.click()
  // The second try must have had the login page, too.
  await expect(again).toBeVisible()
  await page.unroute('**/*')
  await again.click()
  await expect(page.getByText(/please contact your local clinic/)).toBeVisible()
})

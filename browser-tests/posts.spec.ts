import {expect, test} from '@playwright/test'
import {addPatient, addScenario, makePerson} from './people'
import {seen, signIn} from './steps'

test('a professional finds a post, reads it and copies its link, which opens it for a patient', async ({
  page,
  request,
  browser,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const per = await addPatient(request, professional.workspaceId, {
    firstName: 'Per',
    lastName: 'Alm',
  })
  const {posts} = await addScenario(request, {
    posts: [
      {workspace: professional.workspaceId, title: 'Sleep well', body: 'Take **2*500 mg**.'},
      {workspace: professional.workspaceId, title: 'Holiday rota', isInternal: true},
    ],
  })
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await signIn(page, professional)
  await page.getByRole('tab', {name: 'Posts'}).click()
  await expect(seen(page, '2 posts')).toBeVisible()
  await page.getByRole('searchbox', {name: 'Title or tag...'}).fill('sleep')
  await expect(seen(page, '1 of 2 posts (50%)')).toBeVisible()
  await page.getByRole('link', {name: /Sleep well/}).click()
  await expect(seen(page, 'Take 2*500 mg.')).toBeVisible()
  await page.getByTestId('zuvo-header').last().getByRole('button').last().click()
  await page.getByText('Copy link').click()
  await expect(seen(page, 'Link copied')).toBeVisible()
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()))
  expect(link.pathname).toBe(`/library/${posts[0]?.id}`)

  const patientsPage = await browser.newPage()
  await signIn(patientsPage, per)
  await patientsPage.getByRole('tab', {name: 'Posts'}).click()
  await expect(seen(patientsPage, '1 posts')).toBeVisible()
  await patientsPage.goto(link.pathname)
  await expect(patientsPage.getByRole('heading', {name: 'Sleep well'}).last()).toBeVisible()
  await patientsPage.close()
})

test('whoever searches far down in a long list can type on while it jumps to the best hits', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const workspace = professional.workspaceId
  const posts = Array.from({length: 12}, (_, index) => ({workspace, title: `Sleep ${index}`}))
  await addScenario(request, {posts})
  await signIn(page, professional)
  await page.getByRole('tab', {name: 'Posts'}).click()
  await page.getByRole('link', {name: /^Sleep 11/}).scrollIntoViewIfNeeded()
  const search = page.getByRole('searchbox', {name: 'Title or tag...'})
  await search.click()
  await page.keyboard.type('sleep', {delay: 50})
  await expect(search).toHaveValue('sleep')
})

/*
 * Lets two professionals of one workspace work on the same contact requests at the same time. One
 * answer is slowed down so that it arrives when its sender already has another request open, and
 * then the colleague answers the first request again. The order matters: both must have the
 * request open before either decides.
 */
import {expect, type Page, test} from '@playwright/test'
import {addScenario, control, makeScenario} from './people'
import {openPatients} from './steps'

/**
 * Searches first, so that a long list can't hide the entry, and returns only when the request
 * itself is on the screen.
 */
const openRequest = async (page: Page, name: string) => {
  await page.getByRole('searchbox').fill(name)
  await page.getByRole('button', {name: new RegExp(`^${name}.*New contact request`)}).click()
  await expect(page.getByText(`${name} has sent a request`)).toBeVisible()
}
/** Presses a button, and then the one of the same name in the question that follows. */
const decide = async (page: Page, decision: 'Confirm' | 'Reject') => {
  await page.getByRole('button', {name: decision}).click()
  await page.getByRole('dialog').getByRole('button', {name: decision}).click()
}

test('two professionals answer the same request, and nobody is led away from another one', async ({
  page,
  browser,
  request,
}) => {
  const {Amira, Jonas, Harbour} = await makeScenario(request)(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Jonas: {worksIn: ['Harbour']}},
  )
  const colleague = await browser.newPage()
  await openPatients(colleague, Jonas)
  await openPatients(page, Amira)
  // They come while both have the list open.
  await addScenario(request, {
    requesters: ['Dina', 'Otto'].map(firstName => ({
      workspace: Harbour.uuid,
      firstName,
      lastName: 'Kask',
    })),
  })
  await openRequest(colleague, 'Dina Kask')
  await openRequest(page, 'Dina Kask')

  const path = '/organizations/requesters$'
  // Holds back one answer for two seconds, and only Amira's, so Jonas isn't slowed down.
  await control(request, 'faults', {path, person: Amira.id, times: 1, delayMs: 2_000})
  // Listening starts before the click, but the result is awaited only after Otto's request is
  // open. The answer about Dina thus arrives while another request is in front.
  const answered = page.waitForResponse(/organizations\/requesters$/)
  await decide(page, 'Confirm')
  await page.goBack()
  await openRequest(page, 'Otto Kask')
  await answered
  // Dina's answer is in by now and must neither replace this request nor show its notice over it.
  await expect(page.getByText('Otto Kask has sent a request')).toBeVisible()
  await expect(page.getByText(/has been invited/)).toBeHidden()

  // Jonas still has Dina's request open from before. His late answer must be explained to him, and
  // the entry must leave his list.
  await decide(colleague, 'Confirm')
  await expect(colleague.getByText(/already exists in this workspace/)).toBeVisible()
  await expect(colleague.getByRole('button', {name: /^Dina.*request/})).toBeHidden()

  await decide(page, 'Reject')
  await expect(page.getByText('Otto Kask has been rejected')).toBeVisible()
  await page.getByRole('searchbox').fill('Kask')
  // The search fits both family names. Otto was rejected, so the one left is Dina, who was
  // confirmed.
  await expect(page.getByRole('button', {name: /Kask/})).toHaveCount(1)
})

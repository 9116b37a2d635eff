/*
 * Edits a clinic's public page in two ways: as a later change with failures on the way, and as the
 * guided first setup of a new clinic. In the first test an error is provoked at several steps and
 * the same step is then repeated, so it also shows that entries survive a failure. What was
 * entered is checked in the preview and again at the copied link.
 */
import {expect, type Page, test} from '@playwright/test'
import {failOnce, makePerson, makeScenario} from './people'
import {picture, seen, signIn} from './steps'

/** The screen in front: those beneath it stay in the page. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name}).filter({visible: true}).last()

test('a professional changes the clinic page, whatever goes wrong, and hands on its link', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  // The test reads the copied link back from the clipboard near the end, which the browser may
  // refuse without this grant.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await signIn(page, professional)
  await button(page, 'Edit').click()
  // Nothing has been filled in yet, so the first Next must stop at the missing information.
  await button(page, 'Next').click()
  await expect(seen(page, 'Add required information to continue')).toBeVisible()

  await button(page, 'Add profile image').click()
  // Clicks and hands over the file in one go. It is called twice in a row, so the upload button
  // must still be there after a failed attempt.
  const upload = async (file: typeof picture) => {
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Upload from your computer').click()
    await (await chooser).setFiles(file)
  }
  // The first 20 bytes keep the name and type of the picture but can't be read as one.
  await upload({...picture, buffer: picture.buffer.subarray(0, 20)})
  await expect(seen(page, 'Something went wrong when saving your image')).toBeVisible()
  await upload(picture)
  await button(page, 'Done').click()
  await button(page, 'Add cover image').click()
  await button(page, 'Add an image 3').click()
  const services = page.getByRole('textbox', {name: 'Your services'})
  await services.fill('Physiotherapy')
  await services.press('Enter')
  // Typed, but not added to the list.
  await services.fill('Yoga <3')
  await failOnce(request, professional, {
    path: 'banner-image',
    status: 413,
    body: {errorCode: 'IMAGE_MAXIMUM_SIZE_EXCEEDED'},
  })
  // The prepared failure is used up by this click, so the same button gets through the second
  // time.
  await button(page, 'Next').click()
  await expect(seen(page, 'Uploaded cover image exceeds 5mb')).toBeVisible()
  await button(page, 'Next').click()

  await page.getByRole('switch', {name: 'Show appointment slots'}).click()
  // The path and method limit the failure to saving the settings, and again only the first attempt
  // is hit.
  await failOnce(request, professional, {path: 'calendar-settings', method: 'POST'})
  await button(page, 'Next').click()
  await expect(seen(page, 'Could not save availability.')).toBeVisible()
  await button(page, 'Next').click()
  // The preview is a document of its own, which locators of the page don't look into.
  const preview = page.frameLocator('iframe')
  // This entry was never confirmed with Enter, so Next must have taken it along. Its < must also
  // appear as text and not as markup.
  await expect(preview.getByText('Yoga <3')).toBeVisible()
  // The test chose no days or hours; these come with turning the switch on.
  await expect(preview.getByText('Mon, Tue, Wed, Thu, Fri 09:00')).toBeVisible()
  await button(page, 'Done').click()

  await button(page, 'Share').click()
  await button(page, 'Copy link').click()
  await expect(seen(page, 'Link copied')).toBeVisible()
  // Opening what the clipboard really holds proves the link itself, not just the notice about it.
  await page.goto(await page.evaluate(() => navigator.clipboard.readText()))
  await expect(page.getByRole('heading', {name: 'Harbour Clinic'})).toBeVisible()
  await expect(page.getByText('Physiotherapy')).toBeVisible()
})

test('a new clinic is led through its first page, and finds that step done', async ({
  page,
  request,
}) => {
  // The pending flag is what sets this clinic apart from the one above, and the guided start is
  // expected with it.
  const {Amira: amira} = await makeScenario(request)(
    {'Haddad Physio': {initialEditionPending: true}},
    {Amira: {worksIn: ['Haddad Physio']}},
  )
  await signIn(page, amira)
  await button(page, /available online/).click()
  await expect(seen(page, 'Take a 3-minute journey')).toBeVisible()
  await expect(page.locator('svg image').first()).toBeAttached()
  await button(page, 'Create clinic page').click()
  // The steps below go on straight after the reload, so the journey must not fall back to its
  // start.
  await page.reload()

  await button(page, 'Add profile image').click()
  await button(page, 'Add an image 1').click()
  // No Enter follows here either, and a single service typed this way must be enough to go on.
  await page.getByRole('textbox', {name: 'Your services'}).fill('Physiotherapy')
  await expect(seen(page, 'Step 1 of 3')).toBeVisible()
  await button(page, 'Next').click()
  await button(page, 'Add appointment slots').click()
  // Slots without a day would be empty, so Next stays disabled until Tuesday is ticked.
  await expect(button(page, 'Next')).toBeDisabled()
  await page.getByRole('checkbox', {name: 'Tue'}).click()
  await button(page, 'Next').click()
  await expect(seen(page, 'Step 3 of 3')).toBeVisible()
  await button(page, 'Done').click()
  await button(page, 'Close').click()

  await expect(seen(page, 'You have made information about your services')).toBeVisible()
  await expect(button(page, 'Edit')).toBeVisible()
})

/*
 * These tests write and change posts as a professional, through the same buttons and dialogs a
 * person would use. The first follows one post from a failed publication to its deletion, then
 * checks that a new draft survives a reload. The second rewrites the server's answer so that a
 * post has a film that won't load, and checks that the editor keeps it. Failures are arranged
 * before the step that meets them.
 */
import {expect, test} from '@playwright/test'
import {control, failOnce, makePerson} from './people'
import {picture, seen, signIn} from './steps'

/**
 * The content is no more than a PDF's opening marker, as the test looks for the file by its name
 * alone.
 */
const plan = {name: 'Plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4')}

test('a post is written, published after a failure, changed and deleted', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await signIn(page, professional)
  await page.getByRole('tab', {name: 'Posts'}).click()
  await expect(seen(page, 'No posts added yet')).toBeVisible()
  await page.getByRole('button', {name: 'Add', exact: true}).click()

  // Locators search the page anew at each use, so these two also serve the later editors and the
  // page after its reload.
  const title = page.getByRole('textbox', {name: 'Title'})
  const body = page.getByRole('textbox', {name: 'Add body text...'})
  await title.fill('Winter walks')
  await body.fill('Walk 2*10 minutes a day.')
  await page.getByRole('radio', {name: /Internal/}).click()
  const addPicture = async () => {
    await page.getByRole('button', {name: 'Add image or video'}).click()
    // The wait starts before the click and is awaited after it. Started later, it could miss the
    // event.
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', {name: 'Upload image or video'}).click()
    await (await chooser).setFiles(picture)
    await page.getByRole('button', {name: 'Done'}).click()
  }
  await addPicture()
  const files = page.waitForEvent('filechooser')
  await page.getByRole('button', {name: 'Upload Attachment'}).click()
  await (await files).setFiles(plan)
  await expect(page.getByRole('button', {name: 'Remove Plan.pdf'})).toBeVisible()

  await failOnce(request, professional, {path: 'library/articles', method: 'POST'})
  // `action` names the button that opens the question: `Publish` for a new post, `Done` for a
  // changed one. The answer is looked up inside the dialog, since the editor can have a `Publish`
  // button too. The dialog closes on failure as well, so callers have to check the outcome
  // themselves.
  const publish = async (action: string) => {
    await page.getByRole('button', {name: action, exact: true}).click()
    await expect(seen(page, /will be visible to all your/)).toBeVisible()
    const question = page.getByRole('dialog')
    await question.getByRole('button', {name: 'Publish'}).click()
    await expect(question).toHaveCount(0)
  }
  await publish('Publish')
  await expect(seen(page, 'Failed to publish post. Try again.')).toBeVisible()
  await expect(body).toHaveValue('Walk 2*10 minutes a day.')
  await publish('Publish')
  await page.getByRole('link', {name: /Winter walks.*Internal/}).click()
  await expect(seen(page, 'Walk 2*10 minutes a day.')).toBeVisible()
  await expect(page.getByRole('link', {name: 'Plan.pdf'})).toBeVisible()

  const choose = async (action: string) => {
    // When several elements carry this test id, `last()` takes the one latest in the document.
    await page.getByTestId('headerRightButton1').last().click()
    await page.getByText(action, {exact: true}).click()
  }
  await choose('Edit post')
  await title.fill('Spring walks')
  await publish('Done')
  await expect(page.getByRole('heading', {name: 'Spring walks'}).last()).toBeVisible()
  await expect(page.getByRole('link', {name: 'Plan.pdf'})).toBeVisible()
  await choose('Delete post')
  await page.getByRole('button', {name: 'Delete'}).click()
  await expect(seen(page, 'Post removed')).toBeVisible()
  await expect(seen(page, 'No posts added yet')).toBeVisible()

  // Nothing of it is left for the next one.
  await page.getByRole('button', {name: 'Add', exact: true}).click()
  await expect(title).toHaveValue('')
  // What is begun is, even after a reload.
  await title.fill('Summer walks')
  await addPicture()
  // A `blob:` address dies with the document that made it, so the picture found after the reload
  // has to be built from stored data.
  const shown = page.locator('img[src^="blob:"]')
  await expect(shown).toHaveCount(1)
  // The listener has to be there before the reload, which may ask whether to leave the page.
  // Accepting lets it go on.
  page.once('dialog', question => question.accept())
  await page.reload()
  await expect(title).toHaveValue('Summer walks')
  // The width is 0 until an image is decoded, so 4 shows that the picture really loaded.
  await expect(shown).toHaveJSProperty('naturalWidth', 4)
})

test('a film that can’t be had for a moment stays in the post that is changed', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const film = '/uploads/walks.mp4'
  await control(request, 'scenario', {
    posts: [{workspace: professional.workspaceId, title: 'Winter walks'}],
  })
  // Matches one article, such as `library/articles/7`, but neither the list `library/articles` nor
  // anything deeper.
  await page.route(/library\/articles\/[^/]+$/, async route => {
    const response = await route.fetch()
    const {mainImage, ...post} = await response.json()
    // `film` starts with a slash, so only the host is taken from `mainImage`: `/files/a.jpg`
    // becomes `/uploads/walks.mp4` on the same host. The picture itself is left out, so the film
    // is the post's only main medium.
    await route.fulfill({response, json: {...post, mainVideo: new URL(film, mainImage).href}})
  })
  await signIn(page, professional)
  await page.getByRole('tab', {name: 'Posts'}).click()
  await page.getByRole('link', {name: /Winter walks/}).click()
  const unavailable = seen(page, 'Error, tap to try again')
  await expect(unavailable).toBeVisible()
  await page.getByRole('button', {name: 'More'}).click()
  await page.getByText('Edit post').click()
  await expect(page.getByRole('textbox', {name: 'Title'})).toHaveValue('Winter walks')
  await expect(unavailable).toBeVisible()
  await expect(page.getByRole('button', {name: 'Done'})).toBeEnabled()
  // With the film still in the post there is no offer to add one, although it can't be shown.
  await expect(seen(page, 'Add image or video')).toHaveCount(0)
})

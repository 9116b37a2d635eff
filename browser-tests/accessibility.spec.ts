/*
 * Walks through the app's screens as a professional and as a patient, and lets axe look at each
 * new one in a narrow and a wide window. Further tests use the keyboard alone and follow where the
 * focus goes when something opens, closes or disappears. Screens beneath the current one stay in
 * the page, marked inert, so the tests find their elements through text and control, which pass
 * those over. The walks and two of the keyboard tests sign in as people of the seed; the last test
 * changes data and makes its own.
 */
import {AxeBuilder} from '@axe-core/playwright'
import {expect, type Locator, type Page, test} from '@playwright/test'

import {addPatient, makePerson, type Person} from './people'
import {openPatient, picture, signIn} from './steps'

/** What to press on the screen before, and a text that shows when this one is there. */
type Screen = [press: string | RegExp, text: string | RegExp]

/**
 * Gives one line for each element at fault, with the rule's id and the element's HTML, so that a
 * failed comparison with an empty list already says what to look for. Inert parts are left out,
 * because nobody can reach them.
 */
const findingsOn = async (page: Page) => {
  const {violations} = await new AxeBuilder({page})
    // Three times as fast. The other way is for pages with frames.
    .setLegacyMode(true)
    .options({resultTypes: ['violations']})
    .exclude('[inert]')
    .analyze()
  // Findings that axe grades as minor or moderate don't fail a test.
  return violations
    .filter(({impact}) => impact === 'serious' || impact === 'critical')
    .flatMap(({id, nodes}) => nodes.map(({html}) => `${id}: ${html}`))
}

/** The first that can be used: what lies beneath a screen or a sheet stays in the page. */
const usable = (page: Page, found: Locator) =>
  found.and(page.locator(':not([inert] *)')).filter({visible: true}).first()

const text = (page: Page, words: string | RegExp) => usable(page, page.getByText(words))

/**
 * Looks for a button, a tab or a link, so the lists needn't say which it is. A plain string also
 * matches as part of a longer name, in either case; where several fit, the first in the page
 * counts.
 */
const control = (page: Page, name: string | RegExp) => {
  const button = page.getByRole('button', {name})
  return usable(page, button.or(page.getByRole('tab', {name})).or(page.getByRole('link', {name})))
}

/** Looks at each screen on the way. A new one is a line in the lists below. */
const walk = async (page: Page, screens: Screen[]) => {
  // The text stands for the screen. "Cancel" leads back to "Quick links", which then is waited for
  // but not examined again.
  const known = new Set<Screen[1]>()
  for (const [name, words] of screens) {
    await control(page, name).click()
    await expect(text(page, words)).toBeVisible()
    if (known.has(words)) continue
    known.add(words)
    // The window stays at 1280 after a look, so the next press happens in the wide layout.
    for (const width of [390, 1280]) {
      await page.setViewportSize({width, height: 844})
      // What slides or fades in is too pale on its way.
      await page.waitForTimeout(400)
      // A soft expectation notes the findings and lets the walk go on, so one run reports on the
      // remaining screens as well.
      expect.soft(await findingsOn(page), `${name}, ${width} points wide`).toEqual([])
    }
  }
}

// The tests' own people would have empty lists, so these are from the seed.
const maja = {phoneNumber: '+46701740611', pin: '123456'} as Person
/**
 * The cast covers for missing fields: these two have what signing in takes, but no id or workspace
 * to pass to the helpers that need one.
 */
const sofia = {phoneNumber: '+46701740621', pin: '123456'} as Person

// One after another: a second sign-in of the same person takes the first one's code away.
// Each looks at dozens of screens, which takes a slow machine minutes.
test.describe.configure({mode: 'default', timeout: 400_000})

const conversation = 'My blood sugar has been high'
/**
 * Serves twice: as the text by which the open sheet is known, and as the name of the button in it.
 */
const shareMenu = 'Share care plan'

// The list is one continuous path: each press has to be possible on the screen that the line
// before has left. A new screen therefore also needs the line that leads back, as "Close" does for
// the sheets.
test('everybody can read and use a professional’s screens', async ({page}) => {
  await signIn(page, maja)
  await walk(page, [
    [/^Home/, 'Quick links'],
    ['Edit', 'Edit clinic page'],
    ['Cancel', 'Quick links'],
    [/^Appointments/, 'Welcome to your appointment list!'],
    ['Next', 'You can join appointments'],
    ['Ok!', 'Follow-up on diabetes'],
    ['New appointment', 'Appointment details'],
    ['Take me back', 'Follow-up on diabetes'],
    [/^Posts/, 'How to sleep better'],
    ['How to sleep better', 'Attachments:'],
    ['More', 'Duplicate'],
    ['Cancel', 'Attachments:'],
    ['Take me back', 'How to sleep better'],
    ['Add', 'Internal'],
    ['Cancel', 'How to sleep better'],
    [/^Colleagues/, 'The vaccines for next week'],
    [/^Patients/, '3 patients'],
    ['Sofia Berg', conversation],
    ['Share', shareMenu],
    ['Share template', 'Your appointment'],
    ['Your appointment', 'Shared with'],
    ['Take me back', 'Your appointment'],
    ['Close', conversation],
    ['Share', shareMenu],
    [shareMenu, 'Before and after your operation'],
    ['Close', conversation],
    ['Share', shareMenu],
    ['Share library post', '6 posts'],
    ['Close', conversation],
    ['Share', shareMenu],
    ['Schedule a message', 'Date and time'],
    ['Close', conversation],
    ['See form', 'Diabetes check-up'],
    ['Take me back', conversation],
    ['Sofia Berg', 'Assigned to'],
    ['Take me back', conversation],
    ['Take me back', '3 patients'],
    ['Workspaces', 'Cabinet des Tilleuls'],
    ['Settings', 'Delete Zuvo account'],
    ['Your name', 'Last name'],
    ['Cancel', 'Delete Zuvo account'],
    ['Support and help', 'Email: support'],
    ['Take me back', 'Delete Zuvo account'],
    ['Delete Zuvo account', 'Start by clicking the button'],
  ])
})

// The screen with the phone number can be reached only while signed out, so its walk comes before
// the sign-in.
test('everybody can read and use a patient’s screens, and those before the PIN', async ({page}) => {
  await page.goto('/')
  await walk(page, [['Log In', 'Enter your phone number']])
  await signIn(page, sofia)
  await walk(page, [
    [/^Messages/, conversation],
    ['Your blood test', 'Harbour Street Clinic'],
    ['Take me back', conversation],
    ['See form', 'Question'],
    ['Take me back', conversation],
    [/^Posts/, 'How to sleep better'],
    ['How to sleep better', 'Attachments:'],
    ['Take me back', 'How to sleep better'],
    [/^More/, 'User terms'],
  ])
})

test('a post, a quick link and a template open by keyboard alone', async ({page}) => {
  const open = async (name: string | RegExp, words: string) => {
    // Asks the page anew each time, because the element may have been drawn again since the last
    // Tab.
    const hasFocus = () => control(page, name).evaluate(item => item === document.activeElement)
    await expect(control(page, name)).toBeVisible()
    // Stops after 60 presses. If the focus hasn't arrived by then, Enter goes to something else
    // and the text that is expected next doesn't show.
    for (let steps = 0; steps < 60 && !(await hasFocus()); steps++) await page.keyboard.press('Tab')
    await page.keyboard.press('Enter')
    await expect(text(page, words)).toBeVisible()
  }
  await signIn(page, maja)
  await open('My tasks', 'New task')
  await open('Take me back', 'Quick links')
  await open(/^Posts/, '6 posts')
  await open('How to sleep better', 'Attachments:')
  await open('Take me back', '6 posts')
  await open(/^Patients/, '3 patients')
  await open('Sofia Berg', conversation)
  await open('Your blood test', 'Harbour Street Clinic')
})

test('whoever opens something by keyboard goes on at its title, and comes back to where they were', async ({
  page,
}) => {
  // A locator is looked up at each use, so this one follows the focus around.
  const focused = page.locator(':focus')
  // Playwright's press puts the focus on the element before it sends the key. The focus is thus on
  // "Take me back" when the screen closes, and finding it on the row afterwards shows that the app
  // has moved it there.
  const openAndReturn = async (row: string | RegExp, title: string) => {
    await control(page, row).press('Enter')
    await expect(focused).toHaveRole('heading')
    await expect(focused).toContainText(title)
    await control(page, 'Take me back').press('Enter')
    await expect(focused).toContainText(row)
  }
  await signIn(page, maja)
  await control(page, /^Posts/).press('Enter')
  await openAndReturn('How to sleep better', 'How to sleep better')
  await control(page, /^Patients/).press('Enter')
  await openAndReturn('Sofia Berg', 'Sofia Berg')
  // This time the conversation stays open, since the sheet with the care plans is reached from
  // within it.
  await control(page, 'Sofia Berg').press('Enter')
  await control(page, 'Share').press('Enter')
  await control(page, shareMenu).press('Enter')
  await openAndReturn('Before and after your operation', 'Before and after your operation')
})

test('where a press by keyboard takes its button or row away, one goes on at that place', async ({
  page,
  request,
}) => {
  // Resolving a conversation and writing notes would change the seed's people, whose texts and
  // counts the other tests expect.
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await addPatient(request, professional.workspaceId, {firstName: 'Per', lastName: 'Alm'})
  const focused = page.locator(':focus')
  const press = (name: string | RegExp) => control(page, name).press('Enter')

  await openPatient(page, professional, 'Per Alm')
  await press('Mark resolved')
  // A second Enter must not take it back.
  await expect(focused).toHaveText(/^Resolved conversation.*Mark unresolved$/)

  await press('Notes')
  // Two notes, so that one is left to take the focus when the other is deleted.
  for (const note of ['Eats well', 'Sleeps badly']) {
    await press('New note')
    await expect(focused).toHaveRole('textbox')
    await page.keyboard.type(note)
    await press('Done')
    await expect(text(page, note)).toBeVisible()
  }
  await press(/Sleeps badly/)
  await press('Delete')
  await expect(focused).toContainText('Eats well')

  await page.goto('/')
  await press(/^Posts/)
  await press('Add')
  await press('Add image or video')
  // The wait begins before the press; begun afterwards, it could miss the event.
  const chooser = page.waitForEvent('filechooser')
  await press('Upload image or video')
  await (await chooser).setFiles(picture)
  await press('Done')
  await expect(focused).toHaveText('Edit')
})

import {AxeBuilder} from '@axe-core/playwright'
import {expect, type Page, test} from '@playwright/test'

import {type Person, signIn} from './people'

/** What to press on the screen before, and a text that shows when this one is there. */
type Screen = [press: string | RegExp, text: string | RegExp]

const findingsOn = async (page: Page) => {
  const {violations} = await new AxeBuilder({page})
    // Three times as fast. The other way is for pages with frames.
    .setLegacyMode(true)
    .options({resultTypes: ['violations']})
    .exclude('[inert]')
    .analyze()
  return violations
    .filter(({impact}) => impact === 'serious' || impact === 'critical')
    .flatMap(({id, nodes}) => nodes.map(({html}) => `${id}: ${html}`))
}

/** Looks at each screen on the way. A new one is a line in the lists below. */
const walk = async (page: Page, screens: Screen[]) => {
  const seen = new Set<Screen[1]>()
  for (const [name, text] of screens) {
    const button = page.getByRole('button', {name})
    const control = button.or(page.getByRole('tab', {name})).or(page.getByRole('link', {name}))
    await control.filter({visible: true}).first().click()
    await expect(page.getByText(text).filter({visible: true}).first()).toBeVisible()
    if (seen.has(text)) continue
    seen.add(text)
    // What slides or fades in is too pale on its way.
    await page.waitForTimeout(400)
    expect.soft(await findingsOn(page), `${name}`).toEqual([])
  }
}

// The tests' own people would have empty lists, so these are from the seed.
const maja = {phoneNumber: '+46701740611', pin: '123456'} as Person
const sofia = {phoneNumber: '+46701740621', pin: '123456'} as Person

test('everybody can read and use a professional’s screens', async ({page}) => {
  await signIn(page, maja)
  await walk(page, [
    [/^Home/, 'Quick links'],
    [/^Appointments/, 'Welcome to your appointment list!'],
    ['Next', 'You can join appointments'],
    ['Ok!', 'Follow-up on diabetes'],
    [/^Posts/, 'How to sleep better'],
    [/^Colleagues/, 'The vaccines for next week'],
    [/^Patients/, '3 patients'],
    ['Sofia Berg', 'My blood sugar has been high'],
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

test('everybody can read and use a patient’s screens, and those before the PIN', async ({page}) => {
  await page.goto('/')
  await walk(page, [['Log In', 'Enter your phone number']])
  await signIn(page, sofia)
  await walk(page, [
    [/^Messages/, 'My blood sugar has been high'],
    [/^Posts/, 'How to sleep better'],
    [/^More/, 'User terms'],
  ])
})

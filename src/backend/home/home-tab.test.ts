/*
 * Checks what the home tab shows when content is incomplete: English where a language has nothing,
 * nothing where the service refuses, and default cards for a workspace without its own.
 */
import {addFault, forgetEverybody, store} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'
import {getI18nInstance} from '@/core/translate'
import type {WorkspaceCard} from '@/state/records/content'
import {getVideoBanners} from './content'
import {filterCardsByOrganizationOrDefault, loadHomeTabConfig} from './home-tab'
import {fetchQuickLinks} from './quick-links'

const {dispatch, getState} = store

beforeEach(forgetEverybody)

test('where the service has nothing in the user’s language, the home tab is in English', async () => {
  const i18n = assertNonNull(getI18nInstance())
  const {language} = i18n
  // Content requests read this field when they are made, so setting it is enough. It is put back
  // afterwards because the instance is shared.
  i18n.language = 'nb'
  await Promise.all([loadHomeTabConfig(dispatch), fetchQuickLinks(dispatch)])
  i18n.language = language
  expect(getState().homeTab.config?.quickLinks?.title).toBe('Quick links')
  expect(getState().quickLinks.quickLinks).not.toEqual([])
})

test('a refusal is not taken for a document', async () => {
  // The body looks like a real set of banners, so a reader that ignored the status would return
  // its login entry.
  const recover = await addFault({path: '^/content/', status: 503, body: {login: {}}})
  await loadHomeTabConfig(dispatch)
  expect(await getVideoBanners()).toEqual({})
  await recover()
  expect(getState().homeTab.config).toBeUndefined()
  expect(Object.keys(await getVideoBanners())).toEqual(['login', 'meeting'])
})

const card = (id: string, ...organizationIds: string[]) =>
  ({id, Organization: organizationIds.map(orgId => ({orgId}))}) as WorkspaceCard

test.each([
  ['its own cards', 'harbour', ['own', 'shared']],
  ['those for everybody when it has none', 'island', ['default']],
])('a workspace sees %s', (_, organizationId, ids) => {
  // No card names island, so it gets the one without organizations; harbour has its own and
  // doesn't get that one.
  const cards = [card('own', 'harbour'), card('default'), card('shared', 'forest', 'harbour')]
  expect(filterCardsByOrganizationOrDefault(cards, organizationId).map(({id}) => id)).toEqual(ids)
})

/*
 * Asks the content service for the home tab's config and its two sets of cards, and turns each
 * answer into a store action through `load`. Both card loaders come from one factory, which
 * narrows the cards to a workspace before they are saved. An answer without a config still gives
 * an action, while cards that are no array give none.
 */
import type {UnknownAction} from 'redux'

import type {Subject} from '@/backend/guards/answer-order'
import {load} from '@/backend/guards/load'
import {
  homeTabConfigMissing,
  saveAboutWorkspaceCards,
  saveHomeTabConfig,
  saveMyWorkspaceCards,
} from '@/state/home-tab'
import type {WorkspaceCard} from '@/state/records/content'
import type {Dispatch} from '@/state/store/store-access'
import {getAboutWorkspaceCards, getHomeTabConfig, getMyWorkspaceCards} from './content'

// None of these fails, as the content service's calls don't: the home tab does without.

export const loadHomeTabConfig = (dispatch: Dispatch) =>
  load(dispatch, {
    what: 'the home tab',
    ask: getHomeTabConfig,
    store: config => (config ? saveHomeTabConfig(config) : homeTabConfigMissing()),
  })

/** The workspace's own cards, or those for everybody when it has none. */
export const filterCardsByOrganizationOrDefault = (
  cards: WorkspaceCard[],
  organizationId: string,
) => {
  const own = cards.filter(({Organization}) =>
    Organization?.some(({orgId}) => orgId === organizationId),
  )
  // Cards for everybody carry an empty list; a card with no list at all passes neither filter.
  // With cards for [a], [] and [b], workspace a gets the first alone, and workspace c the second.
  return own.length ? own : cards.filter(({Organization}) => Organization?.length === 0)
}

const cardLoader =
  (
    what: Subject,
    ask: typeof getMyWorkspaceCards,
    save: (cards: WorkspaceCard[]) => UnknownAction,
  ) =>
  (dispatch: Dispatch, organizationId: string) =>
    load(dispatch, {
      what,
      organizationId,
      ask,
      // The id is the one this call was given, whichever workspace is open when the answer comes.
      store: cards =>
        Array.isArray(cards)
          ? save(filterCardsByOrganizationOrDefault(cards, organizationId))
          : undefined,
    })

export const loadMyWorkspaceCards = cardLoader(
  'cards of the workspace',
  getMyWorkspaceCards,
  saveMyWorkspaceCards,
)
export const loadAboutWorkspaceCards = cardLoader(
  'cards about workspaces',
  getAboutWorkspaceCards,
  saveAboutWorkspaceCards,
)

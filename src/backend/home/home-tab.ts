import {saveAboutWorkspaceCards, saveHomeTabConfig, saveMyWorkspaceCards} from '@/state/home-tab'
import type {WorkspaceCard} from '@/state/records/content'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {getAboutWorkspaceCards, getHomeTabConfig, getMyWorkspaceCards} from './content'

export const loadHomeTabConfig = async (dispatch: Dispatch) => {
  const config = await getHomeTabConfig()
  if (config) dispatch(saveHomeTabConfig(config))
}

/** The workspace's own cards, or those for everybody when it has none. */
export const filterCardsByOrganizationOrDefault = (
  cards: WorkspaceCard[],
  organizationId: string,
) => {
  const own = cards.filter(({Organization}) =>
    Organization?.some(({orgId}) => orgId === organizationId),
  )
  return own.length ? own : cards.filter(({Organization}) => Organization?.length === 0)
}

const cardLoader =
  (
    getCards: () => Promise<WorkspaceCard[] | undefined>,
    save: (cards: WorkspaceCard[]) => {type: string},
  ) =>
  async (dispatch: Dispatch, organizationId: string) => {
    const cards = await getCards()
    if (Array.isArray(cards) && sessionHolder.getOrganizationId() === organizationId) {
      dispatch(save(filterCardsByOrganizationOrDefault(cards, organizationId)))
    }
  }

export const loadMyWorkspaceCards = cardLoader(getMyWorkspaceCards, saveMyWorkspaceCards)
export const loadAboutWorkspaceCards = cardLoader(getAboutWorkspaceCards, saveAboutWorkspaceCards)

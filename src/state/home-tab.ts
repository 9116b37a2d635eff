import type {HomeTabConfig, WorkspaceCard} from './records/content'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

interface HomeTabState {
  config?: HomeTabConfig
  /** Not before it has been asked for. */
  isConfigMissing?: boolean
  myWorkspaceCards: WorkspaceCard[]
  aboutWorkspaceCards: WorkspaceCard[]
}

const initial: HomeTabState = {myWorkspaceCards: [], aboutWorkspaceCards: []}

export const homeTabReducer = createReducer(initial, {
  HOME_TAB_CONFIG_SAVE: (state, config: HomeTabConfig) => ({
    ...state,
    config,
    isConfigMissing: false,
  }),
  HOME_TAB_CONFIG_MISSING: state => ({...state, isConfigMissing: !state.config}),
  HOME_TAB_MY_WORKSPACE_CARDS_SAVE: (state, myWorkspaceCards: WorkspaceCard[]) => ({
    ...state,
    myWorkspaceCards,
  }),
  HOME_TAB_ABOUT_WORKSPACE_CARDS_SAVE: (state, aboutWorkspaceCards: WorkspaceCard[]) => ({
    ...state,
    aboutWorkspaceCards,
  }),
})

export const saveHomeTabConfig = (config: HomeTabConfig) => ({
  type: 'HOME_TAB_CONFIG_SAVE',
  payload: config,
})
export const homeTabConfigMissing = () => ({type: 'HOME_TAB_CONFIG_MISSING'})
export const saveMyWorkspaceCards = (cards: WorkspaceCard[]) => ({
  type: 'HOME_TAB_MY_WORKSPACE_CARDS_SAVE',
  payload: cards,
})
export const saveAboutWorkspaceCards = (cards: WorkspaceCard[]) => ({
  type: 'HOME_TAB_ABOUT_WORKSPACE_CARDS_SAVE',
  payload: cards,
})

export const selectHomeTabConfig = (state: RootState) => state.homeTab.config
export const selectIsHomeTabConfigMissing = (state: RootState) => state.homeTab.isConfigMissing
export const selectMyWorkspaceCards = (state: RootState) => state.homeTab.myWorkspaceCards
export const selectAboutWorkspaceCards = (state: RootState) => state.homeTab.aboutWorkspaceCards

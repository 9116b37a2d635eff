import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/** Whom or what a banner is about. They come with it: by the time it shows, somebody else may be on screen. */
export type Facts = Record<string, string | number | undefined>

/** Without facts it just shows. */
type BannerFacts = Facts | boolean

const initial = {
  /** Which banners show, by key. */
  data: {} as Record<string, BannerFacts>,
  /** How often each has been raised. */
  times: {} as Record<string, number>,
}

export const systemMessageReducer = createReducer(initial, {
  SHOW_SYSTEM_MESSAGE: (state, {key, facts = true}: {key: string; facts?: Facts | true}) => ({
    data: {...state.data, [key]: facts},
    times: {...state.times, [key]: (state.times[key] ?? 0) + 1},
  }),
  HIDE_SYSTEM_MESSAGE: (state, {key}: {key: string}) => ({
    ...state,
    data: {...state.data, [key]: false},
  }),
})

export const showSystemMessage = (key: string, facts?: Facts) => ({
  type: 'SHOW_SYSTEM_MESSAGE',
  payload: {key, facts},
})
export const hideSystemMessage = (key: string) => ({type: 'HIDE_SYSTEM_MESSAGE', payload: {key}})

/** For what came of something with one patient: it may come late, and must not stand in another's conversation. */
export const aboutPatient = (key: string, individualId?: string) =>
  individualId ? `${key}:${individualId}` : key

export const selectSystemMessage = (state: RootState) => state.systemMessage

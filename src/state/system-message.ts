import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

type Shown = Record<string, boolean>

const initial = {data: {} as Shown}

/** Which banners show, by key. */
export const systemMessageReducer = createReducer(initial, {
  SHOW_SYSTEM_MESSAGE: ({data}, {key}: {key: string}) => ({data: {...data, [key]: true}}),
  HIDE_SYSTEM_MESSAGE: ({data}, {key}: {key: string}) => ({data: {...data, [key]: false}}),
})

export const showSystemMessage = (key: string) => ({type: 'SHOW_SYSTEM_MESSAGE', payload: {key}})
export const hideSystemMessage = (key: string) => ({type: 'HIDE_SYSTEM_MESSAGE', payload: {key}})

/** For what came of something with one patient: it may come late, and must not stand in another's conversation. */
export const aboutPatient = (key: string, individualId = '') => `${key}:${individualId}`

export const selectSystemMessage = (state: RootState) => state.systemMessage

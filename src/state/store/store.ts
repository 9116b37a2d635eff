import {applyMiddleware, compose, legacy_createStore, type Middleware} from 'redux'
import {thunk} from 'redux-thunk'

import {logger} from '@/core/logger'
import {assertKnownType} from './create-reducer'
import {RESET_APP, rootReducer} from './root-reducer'
import {type AppStore, getStore, keepStore} from './store-access'

// Only in development: the tools would show the PIN, the tokens and the patients' data to anybody.
const withDevTools =
  (__DEV__ &&
    (globalThis as {__REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: typeof compose})
      .__REDUX_DEVTOOLS_EXTENSION_COMPOSE__) ||
  compose

const reducer: typeof rootReducer = (state, action) => {
  if (__DEV__ && action.type !== RESET_APP) assertKnownType(action.type)
  return rootReducer(state, action)
}

/** Makes the one store on the first call; every later call gives the same one back. */
export const configureStore = (middlewares: Middleware[] = []): AppStore => {
  const existing = getStore()
  if (existing) {
    logger.info('The store is already configured.')
    return existing
  }
  const created = legacy_createStore(
    reducer,
    {},
    withDevTools(applyMiddleware(thunk, ...middlewares)),
  ) as AppStore
  keepStore(created)
  return created
}

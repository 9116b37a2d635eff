/*
 * Waits until the texts are ready, then draws the element inside a provider with a new store, so
 * that no state passes from one test to the next. The store is handed back for tests to read or
 * change.
 */
import {render} from '@testing-library/react'
import type {ReactElement} from 'react'
import {Provider} from 'react-redux'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {configureStore} from '@/state/store/store'

/** For tests: draws a component with the app's store and its English texts. */
export const renderInApp = async (element: ReactElement) => {
  const i18n = configureI18n('/no-texts/{lng}', noOps)
  if (!i18n.isReady) await new Promise<void>(resolve => i18n.subscribe(resolve))
  const store = configureStore()
  const inApp = (children: ReactElement) => <Provider store={store}>{children}</Provider>
  const {rerender, ...screen} = render(inApp(element))
  // Wrapped again with the same store: a bare element would lose the provider, and a new store its
  // state.
  return {...screen, store, rerender: (next: ReactElement) => rerender(inApp(next))}
}

import {cleanup, configure, getConfig, render} from '@testing-library/react'
import {getStore} from '@/state/store/store-access'

// Long enough for a busy machine; whatever shows earlier doesn't wait for it.
configure({asyncUtilTimeout: 10_000})
const {waitFor} = vi
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : {timeout: 10_000, ...options})

// Buttons learn by an effect that they are enabled: on a busy machine, what had just appeared was pressed before that.
// Whatever React draws next runs the effects that are still waiting.
const {asyncWrapper} = getConfig()
if (asyncWrapper.name !== 'waitWithEffects') {
  configure({
    asyncWrapper: async function waitWithEffects(callback) {
      const result = await asyncWrapper(callback)
      render(null).unmount()
      return result
    },
  })
}

class NoResizeObserver implements ResizeObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}

// jsdom has neither.
globalThis.ResizeObserver ??= NoResizeObserver
window.matchMedia ??= query =>
  ({
    matches: false,
    media: query,
    addEventListener() {},
    removeEventListener() {},
  }) as unknown as MediaQueryList

// jsdom draws nothing, and a list that has no height shows no rows.
const size = {width: 50, height: 50}
Element.prototype.getBoundingClientRect = () =>
  ({x: 0, y: 0, top: 0, left: 0, right: 50, bottom: 50, ...size}) as DOMRect

// Node sends jsdom's forms only as part of a `Request`, and otherwise waits for ever.
const {fetch} = globalThis
if (fetch.name !== 'sendWithForm') {
  globalThis.fetch = function sendWithForm(url, init) {
    return init?.body instanceof FormData ? fetch(new Request(url, init)) : fetch(url, init)
  }
}

afterEach(() => {
  cleanup()
  // Or a test that has failed would stop the next one's clock.
  vi.useRealTimers()
})
// Screens fetch code ahead. What is still on its way when a file ends would fail in the next one that needs it.
afterAll(() => vi.dynamicImportSettled())
// Files share a worker, its store and its page: what one leaves there is not for the next.
afterAll(() => {
  getStore()?.dispatch({type: 'RESET_APP'})
  history.replaceState(null, '', '/')
  localStorage.clear()
  sessionStorage.clear()
})

import {closeOnBack, watchBrowserHistory} from './browser-back.web'

const heard = vi.fn()
const open = (address: string) => history.pushState({}, '', address)
/** Playing a person's press, which the page's own `history.go` is not. */
const press = (direction: 'back' | 'forward') => history[direction]()
/** Longer than the browser takes for a step there and back. */
const settle = () => new Promise(resolve => setTimeout(resolve, 100))

beforeAll(() => {
  watchBrowserHistory()
  window.addEventListener('popstate', () => heard(location.pathname))
})

test('Back closes the topmost layer, and only then leaves the page', async () => {
  history.replaceState({}, '', '/call')
  const close = vi.fn(() => closed())
  const closed = closeOnBack(close)
  press('back')
  await settle()
  expect(close).toHaveBeenCalledOnce()
  expect(location.pathname).toBe('/call')
  expect(heard).not.toHaveBeenCalled()

  // The first page of all is not there a second time.
  press('back')
  await settle()
  expect(heard.mock.calls).toEqual([['/']])
})

test('a late step of the app itself closes no layer, and Forward doesn’t lead to what the app has left', async () => {
  open('/list')
  open('/call')
  history.go(-1)
  const close = vi.fn()
  const closed = closeOnBack(close)
  await settle()
  expect(close).not.toHaveBeenCalled()
  expect(heard).toHaveBeenLastCalledWith('/list')

  closed()
  heard.mockClear()
  press('forward')
  await settle()
  expect(location.pathname).toBe('/list')
  expect(heard).not.toHaveBeenCalled()
})

/** How to close what lies over the page, the topmost last. */
const layers: (() => void)[] = []

// Few browsers tell where in their history a page stands, so each entry notes its own number.
const currentPlace = (): number => window.history.state?.place ?? 0
/** Where the app stands. After Back or Forward the browser is elsewhere. */
let place = 0
/** The last entry that is still open. The app itself has gone back from those after it, and closed them. */
let lastOpen = Number.POSITIVE_INFINITY
/** Where the app itself is going. */
let goal: number | undefined
/** Runs once the browser is back where the app stands. */
let whenReturned: (() => void) | undefined

/**
 * Back closes the topmost layer and leaves the page beneath as it is. Forward doesn't open again what the app has closed:
 * a call that was ended, an appointment that was deleted.
 */
export const watchBrowserHistory = () => {
  const {history} = window
  const {pushState, replaceState, go} = history
  place = currentPlace()

  history.pushState = (state, ...address) => {
    place = currentPlace() + 1
    lastOpen = place
    pushState.call(history, {...state, place}, ...address)
  }
  history.replaceState = (state, ...address) =>
    replaceState.call(history, {...state, place: currentPlace()}, ...address)
  history.go = (steps = 0) => {
    goal = place + steps
    go.call(history, steps)
  }

  const onMove = (event: PopStateEvent) => {
    const arrived = currentPlace()
    const isOwnMove = arrived === goal
    const closesLayer = arrived < place && layers.length > 0
    if (whenReturned && arrived === place) {
      whenReturned()
      whenReturned = undefined
    } else if (!isOwnMove && (closesLayer || arrived > lastOpen)) {
      const layer = closesLayer ? layers.at(-1) : undefined
      whenReturned = () => layer && layers.includes(layer) && layer()
      go.call(history, place - arrived)
    } else {
      if (isOwnMove) lastOpen = arrived
      place = arrived
      goal = undefined
      return
    }
    // The page's navigator hears of neither the move nor the return.
    event.stopImmediatePropagation()
  }
  window.addEventListener('popstate', onMove, {capture: true})
}

/** Escape and Back close the layer that was opened last. Returns what tells that it has closed. */
export const closeOnBack = (close: () => void) => {
  if (layers.length === 0 && currentPlace() === 0) {
    // Before the first entry lies whatever was there before the app, so Back needs another one to go to. It leads to the
    // start and not to this page, which may show a call or an appointment that is over by then.
    const {href} = window.location
    window.history.replaceState(window.history.state, '', '/')
    window.history.pushState(window.history.state, '', href)
  }
  const onKeyUp = ({key}: KeyboardEvent) => {
    if (key === 'Escape' && layers.at(-1) === close) close()
  }
  layers.push(close)
  document.addEventListener('keyup', onKeyUp)
  return () => {
    layers.splice(layers.indexOf(close), 1)
    document.removeEventListener('keyup', onKeyUp)
  }
}

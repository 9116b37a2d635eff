import {useEffect, useRef} from 'react'

/** How to close what lies over the page, the topmost last. */
const layers: (() => void)[] = []
/** Where the page beneath them stands in the browser's history. */
let place = 0
let isReturning = false
/** When the app itself went back, past the screens that it has left. A layer opened meanwhile stays. */
let ownMoveAt = 0

// Few browsers tell where in their history a page stands, so each entry notes its own number.
const {history} = window
const {pushState, replaceState, go} = history
const currentPlace = (): number => history.state?.place ?? 0
history.pushState = (state, ...address) =>
  pushState.call(history, {...state, place: currentPlace() + 1}, ...address)
history.replaceState = (state, ...address) =>
  replaceState.call(history, {...state, place: currentPlace()}, ...address)
history.go = steps => {
  ownMoveAt = Date.now()
  go.call(history, steps)
}

window.addEventListener(
  'popstate',
  event => {
    const steps = place - currentPlace()
    const isOwnMove = Date.now() - ownMoveAt < 1_000
    ownMoveAt = 0
    if (isReturning) isReturning = false
    else if (layers.length > 0 && steps > 0 && !isOwnMove) {
      // The browser has gone back by now, so it is sent forward again.
      isReturning = true
      go.call(history, steps)
      layers.at(-1)?.()
    } else {
      place = currentPlace()
      return
    }
    // The page's navigator hears of neither move.
    event.stopImmediatePropagation()
  },
  {capture: true},
)

/** The browser's back button closes an open layer, and leaves the page beneath it as it is. */
export const useBackToClose = (isOpen: boolean, close: () => void) => {
  const newestClose = useRef(close)
  newestClose.current = close

  useEffect(() => {
    if (!isOpen) return
    if (layers.length === 0) {
      // Before the first entry lies whatever was there before the app.
      if (currentPlace() === 0) history.pushState(history.state, '')
      place = currentPlace()
    }
    const layer = () => newestClose.current()
    layers.push(layer)
    return () => {
      layers.splice(layers.indexOf(layer), 1)
    }
  }, [isOpen])
}

import {useEffect, useRef} from 'react'

/** How to close what lies over the page, the topmost last. */
const layers: (() => void)[] = []
/** Where the page beneath them stands in the browser's history. */
let place = 0
let isReturning = false
/** The app itself goes back, past the screens that it has left. A layer opened meanwhile stays. */
let isOwnMove = false

window.navigation?.addEventListener('navigate', event => {
  isOwnMove = event.navigationType === 'traverse' && !event.userInitiated
})

// Browsers that don't tell it go back beneath the layer.
const currentPlace = () => window.navigation?.currentEntry?.index ?? 0

window.addEventListener(
  'popstate',
  event => {
    const steps = place - currentPlace()
    if (isReturning) isReturning = false
    else if (layers.length > 0 && steps > 0 && !isOwnMove) {
      // The browser has gone back by now, so it is sent forward again.
      isReturning = true
      window.history.go(steps)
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
    if (layers.length === 0) place = currentPlace()
    const layer = () => newestClose.current()
    layers.push(layer)
    return () => {
      layers.splice(layers.indexOf(layer), 1)
    }
  }, [isOpen])
}

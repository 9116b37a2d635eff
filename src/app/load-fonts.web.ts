import {within} from '@/core/async/within'
import {deviceLocale} from '@/core/translate/device-locale'

// The page's style sheet names all faces; each is fetched when a text first needs it, and again for Cyrillic letters.
const letters = deviceLocale().startsWith('uk') ? 'aя' : 'a'
const load = (face: string) => document.fonts.load(`16px ${face}`, letters)

/** The first screen needs these at once. It waits no longer for them than for its texts. */
export const loadFonts = async () => {
  await within(8_000, Promise.all(['opensans-regular', 'opensans-semibold'].map(load)))
}

/** The next screens begin with a title, which would move all below it when its letters come. */
export const loadTitleFont = () => load('quincy-regular')

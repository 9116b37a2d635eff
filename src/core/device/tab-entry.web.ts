import {entriesIn} from './storage-entry'

/** Kept for one tab of the browser: the others have their own. It outlives a reload. */
export const createTabEntry = entriesIn(
  {
    getItem: async key => sessionStorage.getItem(key),
    setItem: async (key, text) => sessionStorage.setItem(key, text),
    removeItem: async key => sessionStorage.removeItem(key),
  },
  'tab storage',
)

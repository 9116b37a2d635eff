import {ignoreError} from '@/core/async/do-nothing'
import {createTabEntry} from '@/core/device/tab-entry'

/** The first of the app's files that a page names. An update may change only what later screens share. */
const versionIn = (page?: string) =>
  page
    ?.match(/\/(__common|index)-\w+\.js/g)
    ?.slice(0, 2)
    .join()

const lastReload = createTabEntry<{version: string}>('reloaded-for')

/**
 * A page that has been open since before the last update asks for files that are gone by now. This ends only when the
 * page stays.
 */
export const reloadIfOutdated = async () => {
  const own = versionIn(document.head.innerHTML)
  // Where a Wi-Fi's login page answers, there is none.
  const newest = versionIn(
    await fetch('/', {cache: 'no-store'})
      .then(response => (response.ok ? response.text() : undefined))
      .catch(ignoreError),
  )
  if (!own || !newest || newest === own) return
  // While an update is under way, old and new servers may answer in turn.
  if ((await lastReload.get())?.version === newest) return
  await lastReload.set({version: newest}).catch(ignoreError)
  window.location.reload()
  await new Promise(() => {})
}

import {ignoreError} from '@/core/async/do-nothing'

const appIn = (text?: string | null) => text?.match(/\/index-\w+\.js/)?.[0]

/**
 * A page that has been open since before the last update asks for files that are gone by now. This ends only when the
 * page stays.
 */
export const reloadIfOutdated = async () => {
  const own = appIn(document.querySelector('script[src*="/index-"]')?.getAttribute('src'))
  // Where a Wi-Fi's login page answers, there is none.
  const newest = appIn(
    await fetch('/', {cache: 'no-store'})
      .then(response => (response.ok ? response.text() : undefined))
      .catch(ignoreError),
  )
  if (!own || !newest || newest === own) return
  window.location.reload()
  await new Promise(() => {})
}

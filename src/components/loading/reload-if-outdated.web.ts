import {ignoreError} from '@/core/async/do-nothing'

/**
 * A page that has been open since before the last update asks for files that are gone by now. This ends only when the
 * page stays.
 */
export const reloadIfOutdated = async () => {
  const own = document.querySelector('script[src*="/index-"]')?.getAttribute('src')
  const newest = await fetch('/', {cache: 'no-store'})
    .then(response => (response.ok ? response.text() : undefined))
    .catch(ignoreError)
  if (!own || !newest || newest.includes(own)) return
  window.location.reload()
  await new Promise(() => {})
}

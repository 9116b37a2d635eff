import {cookieDomains} from './cookie-domains'

const name = 'zuvo-triage'

export const readTriageCookie = () =>
  document.cookie
    .split('; ')
    .find(cookie => cookie.startsWith(`${name}=`))
    ?.slice(name.length + 1)

/** It holds a whole session: left behind, it would sign the next person in as this patient. */
export const removeTriageCookie = () => {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers
  document.cookie = `${name}=;max-age=0;path=/`
  for (const domain of cookieDomains()) {
    // biome-ignore lint/suspicious/noDocumentCookie: see above
    document.cookie = `${name}=;max-age=0;path=/;domain=${domain}`
  }
}

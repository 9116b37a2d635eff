import {isWeb} from '@/core/device/platform'

/** Gives the value as it is written, without decoding it. */
export const getQueryParameter = (query: string, name: string) =>
  query
    .replace(/^\?/, '')
    .split('&')
    .map(part => part.split('='))
    .find(([key]) => key === name)?.[1]

const properties = {
  utm_source: 'signupSource',
  utm_campaign: 'signupAudience',
  utm_term: 'signupAd',
  utm_content: 'signupIds',
}

/** The campaign whose link led to the page; phones know of none. */
export const getUtmProperties = (): Record<string, string> => {
  if (!isWeb) return {}
  const query = new URLSearchParams(location.search)
  return Object.fromEntries(
    Object.entries(properties)
      .map(([parameter, property]) => [property, query.get(parameter)])
      .filter(([, value]) => value),
  )
}

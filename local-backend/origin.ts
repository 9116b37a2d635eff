/** Of a request, what tells under which address the app sees this server. */
export interface Addressed {
  protocol: string
  host: string
}

export const originOf = ({protocol, host}: Addressed) => `${protocol}://${host}`

/** The path that a request asks for, as it came: not every one makes a valid URL. */
export const pathOf = ({url}: {url: string}) => url.replace(/\?.*/, '')

/** Makes a path on this server an address that also a phone can load. */
export const toAddress = (request: Addressed, path: string | undefined) =>
  path && `${originOf(request)}${path}`

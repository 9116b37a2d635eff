/** Of a request, what tells under which address the app sees this server. */
export interface Addressed {
  protocol: string
  host: string
}

export const originOf = ({protocol, host}: Addressed) => `${protocol}://${host}`

/** Makes a path on this server an address that also a phone can load. */
export const toAddress = (request: Addressed, path: string | undefined) =>
  path && `${originOf(request)}${path}`

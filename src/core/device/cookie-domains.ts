/** The domain that this page shares with the product's other web pages: the last two labels of its host. */
export const parentDomain = (host = window.location.hostname) =>
  host === 'localhost' ? host : `.${host.split('.').slice(-2).join('.')}`

export const cookieDomains = () => [window.location.hostname, parentDomain()]

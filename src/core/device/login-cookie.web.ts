interface Tokens {
  otpToken?: string
  refreshToken?: string
}

/** The page comes from the developer's own computer. Part of a name is not enough: the login would go there in the clear. */
export const isLocalPage = () => window.location.hostname === 'localhost'

/** Hands the login over to another web app under the domain, in a cookie that lives for a minute. */
export const writeLoginCookie = ({otpToken, refreshToken}: Tokens, domain: string) => {
  const scope = isLocalPage() ? 'path=/;' : `domain=.${domain}; path=/; Secure; SameSite=Strict;`
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers
  document.cookie = `_zuvo_token_=${otpToken}|${refreshToken}; Max-Age=60; ${scope}`
}

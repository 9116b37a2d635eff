import {bookingApps, localBookingApp} from '@/core/settings/product-settings'

interface Tokens {
  otpToken?: string
  refreshToken?: string
}

/** Hands the login over in a cookie that lives for a minute, and leaves this page. */
export const redirectToBooking = ({otpToken, refreshToken}: Tokens) => {
  const {origin} = window.location
  const tokens = `_zuvo_token_=${otpToken}|${refreshToken}; Max-Age=60;`
  if (origin.includes('localhost')) {
    // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers
    document.cookie = `${tokens} path=/;`
    window.location.replace(localBookingApp)
    return
  }
  const [domain, address] =
    Object.entries(bookingApps).find(([name]) => origin.includes(name)) ??
    (Object.entries(bookingApps)[0] as [string, string])
  // biome-ignore lint/suspicious/noDocumentCookie: see above
  document.cookie = `${tokens} domain=.${domain}; path=/; Secure; SameSite=Strict;`
  window.location.replace(address)
}

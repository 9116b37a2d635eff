import {isLocalPage, writeLoginCookie} from '@/core/device/login-cookie'
import {bookingApps, localBookingApp} from '@/core/settings/product-settings'

/** Hands the login over, and leaves this page. */
export const redirectToBooking = (tokens: Parameters<typeof writeLoginCookie>[0]) => {
  const {origin} = window.location
  const [domain, address] =
    Object.entries(bookingApps).find(([name]) => origin.includes(name)) ??
    (Object.entries(bookingApps)[0] as [string, string])
  writeLoginCookie(tokens, domain)
  window.location.replace(isLocalPage() ? localBookingApp : address)
}

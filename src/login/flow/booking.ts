/*
 * Decides whether a signed-in person belongs in the separate booking app, and sends them there
 * with their tokens. A true answer means that leaving has been started and the caller must not
 * enter this app as well.
 */
import {isWeb} from '@/core/device/platform'
import type {LoginState} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {redirectToBooking} from './redirect-to-booking'

const BOOKING_TOKEN_ROLE = 'ORGANIZATION_REPRESENTATIVE_BOOKING'

/**
 * Null without the booking role. With it, either token may still be undefined.
 */
const getBookingRoleToken = ({session, otpAuthToken}: LoginState) =>
  session?.passCodeTokensByRole?.some(({role}) => role === BOOKING_TOKEN_ROLE)
    ? {otpToken: otpAuthToken?.otpToken.token, refreshToken: session.passCodeRefreshToken?.token}
    : null

const trackEntry = async (userId: string) => {
  const {trackLoginRepresentative} = await import('@/backend/analytics/trackers')
  await trackLoginRepresentative('LOGIN_REPRESENTATIVE_BOOKING_SUCCESS', userId)
}

/** In the browser, professionals who only take bookings work in a web app of their own. */
export const redirectToBookingIfNecessary = (loginState: LoginState) => {
  if (!isWeb || loginState.roleType === 'ORGANIZATION_INDIVIDUAL') return false
  const tokens = getBookingRoleToken(loginState)
  if (!tokens?.otpToken) return false

  const leave = () => redirectToBooking(tokens)
  const userId = sessionHolder.getUserId()
  // Leaves after the tracking has settled, even if it failed; leaving first could cut the request
  // off.
  if (userId) trackEntry(userId).finally(leave)
  else leave()
  return true
}

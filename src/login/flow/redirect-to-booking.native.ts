/** The booking web app is for browsers. */
export const redirectToBooking = (_tokens: {otpToken?: string; refreshToken?: string}) => {}

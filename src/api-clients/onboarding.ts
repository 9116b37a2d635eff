/*
 * Signs up a healthcare professional with one public POST: no token goes along, a 403 isn't
 * retried, and success resolves with nothing.
 */
import {model, optional, text, type ValueOf} from './codec'
import {createApi, inBody, publicOperation} from './operation'

/** A healthcare professional who signs up. */
export const OnboardCareGiverRequest = model({
  phoneNumber: text,
  country: text,
  gRecaptchaResponse: optional(text),
  version: text,
})
export type OnboardCareGiverRequest = ValueOf<typeof OnboardCareGiverRequest>

export class OnboardingApi extends createApi({
  onboardCareGiver: publicOperation('POST /care-givers', {
    onboardCareGiverRequest: inBody(OnboardCareGiverRequest),
  }),
}) {}

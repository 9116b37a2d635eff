/*
 * Sends a professional's sign-up as one public call, and passes on the `Configuration` type that
 * `OnboardingApi` is constructed with.
 */
import {model, optional, text, type ValueOf} from '../codec'
import {createApi, inBody, publicOperation} from '../operation'

export type {Configuration} from '../operation'

/** A healthcare professional who signs up. */
export const OnboardCareGiverRequest = model({
  phoneNumber: text,
  country: text,
  gRecaptchaResponse: optional(text),
  version: text,
})
export type OnboardCareGiverRequest = ValueOf<typeof OnboardCareGiverRequest>

/**
 * Without an answer codec, the response's content is ignored unless it is an HTML page, which
 * makes the call fail.
 */
const operations = {
  onboardCareGiver: publicOperation('POST /care-givers', {
    onboardCareGiverRequest: inBody(OnboardCareGiverRequest),
  }),
}

export class OnboardingApi extends createApi(operations) {}

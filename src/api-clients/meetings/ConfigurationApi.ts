/*
 * Fetches the meeting features and settings of a country without a token.
 */
import {model, optional, plain, type ValueOf} from '../codec'
import {createApi, publicOperation} from '../operation'

/**
 * `features` is keyed by any string, so the compiler won't catch a misspelt name, and a feature
 * the server doesn't list reads as undefined.
 */
export type FeatureState = 'ENABLED' | 'DISABLED'

/** The meeting settings of one country. */
export const MeetingConfiguration = model({
  features: optional(plain<Record<string, FeatureState>>()),
  config: optional(plain<{secondsMarginForConsideringAsConnected?: number}>()),
})
export type MeetingConfiguration = ValueOf<typeof MeetingConfiguration>

export class ConfigurationApi extends createApi({
  getConfiguration: publicOperation(
    'GET /meetings/configuration/{countryCode}',
    {},
    MeetingConfiguration,
  ),
}) {}

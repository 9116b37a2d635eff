/*
 * Defines the workspace record with the themes, counters and feature names inside it. The smaller
 * codecs stand before `Organization` because it uses them while the module loads. Where a codec
 * and a type share a name, one import brings both.
 */
import {flag, listOf, model, number, optional, plain, text, untouched, type ValueOf} from '../codec'

/** What can be switched off for a workspace. */
export type OrganizationFeatureEnum =
  | 'BOOKING_MODULE'
  | 'REQUESTER_AUTO_APPROVAL'
  | 'OPTIONAL_PASSCODE'
  | 'DIGITAL_CLINIC'
  | 'MARK_CHAT_RESOLVED'
  | 'CUSTOMER_ADMIN_TOOL'
export const OrganizationFeatureEnum = plain<OrganizationFeatureEnum>()

/**
 * This union exists only for the compiler, and `plain` is handed no list of its names, so a name
 * that the server adds later isn't caught here.
 */
export type OrganizationCounterEnum = 'PATIENT_ADDITIONS_PERFORMED' | 'PATIENT_INVITATIONS_ISSUED'

export type OnboardingFeature =
  'SECURE_CHAT' | 'VIDEO_MEETINGS' | 'CONTENT_LIBRARY' | 'NO_SELECTED_FEATURE'

export type Device = 'MOBILE' | 'DESKTOP'

export const OrganizationTheme = model({
  primaryColor: optional(text),
  primaryColorAlternate: optional(text),
  secondaryColor: optional(text),
  lighterColor: optional(text),
  lighterColor2: optional(text),
  lighterColor3: optional(text),
  attentionColor: optional(text),
  ...untouched('id'),
})
export type OrganizationTheme = ValueOf<typeof OrganizationTheme>

/**
 * Counters come as a list of pairs, not keyed by name, such as `[{counter:
 * 'PATIENT_INVITATIONS_ISSUED', count: 3}]`. Search the list by `counter`, and expect that the
 * entry or its `count` may be missing.
 */
export const OrganizationCounter = model({
  counter: optional(plain<OrganizationCounterEnum>()),
  count: optional(number),
})
export type OrganizationCounter = ValueOf<typeof OrganizationCounter>

/**
 * Of the fields typed here, just `id` and `countryCode` are required. A feature is off when
 * `disabledFeatures` names it, so a missing list switches nothing off.
 */
export const Organization = model({
  id: text,
  uuid: optional(text),
  publicId: optional(text),
  countryCode: text,
  department: optional(text),
  logo: optional(text),
  name: optional(text),
  welcomeMessage: optional(text),
  createdAt: optional(text),
  digitalClinicUrl: optional(text),
  digitalClinicInviteMessage: optional(text),
  bannerImageUrl: optional(text),
  services: optional(listOf(text)),
  initialEditionPending: optional(flag),
  digitalClinicEditable: optional(flag),
  timeZone: optional(text),
  disabledFeatures: optional(listOf(OrganizationFeatureEnum)),
  signupDevice: optional(plain<Device>()),
  signupSelectedFeature: optional(plain<OnboardingFeature>()),
  signupProfession: optional(text),
  greetingMessage: optional(text),
  counters: optional(listOf(OrganizationCounter)),
  themes: optional(listOf(OrganizationTheme)),
  customer: optional(model({uuid: optional(text), name: optional(text)})),
  ...untouched('customPatientSignupForm', 'deactivated', 'signupUserAgent', 'internalTest'),
})
export type Organization = ValueOf<typeof Organization>

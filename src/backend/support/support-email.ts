/*
 * Builds a `mailto:` link with the recipient, a subject and a prepared body, and opens it. The
 * three exported senders differ in where the personal data and the role come from, and all end in
 * `sendSupportEmail`. A link that can't be opened leaves a warning in the log, and the caller gets
 * no error.
 */
import type {Role} from '@/api-clients/authentication/UserApi'
import {findStoredLogin} from '@/backend/session/stored-logins'
import {ignoreError} from '@/core/async/do-nothing'
import {appVersion} from '@/core/device/app-version'
import {BUILD_REVISION, deviceModel} from '@/core/device/build-facts'
import {openInBrowser} from '@/core/device/open-in-browser'
import {isIOS, isWeb} from '@/core/device/platform'
import {logger} from '@/core/logger'
import type {Translate} from '@/core/translate'
import {platformFacts} from './platform-facts'

/**
 * Whatever is missing leaves its line in the mail empty after the label, so the lines stay the
 * same for everybody.
 */
interface SupportData {
  firstName?: string
  lastName?: string
  nin?: string
  phoneNumber?: string
  roleType?: Role
}

/**
 * A role without an entry here gives an empty role line, not its technical name.
 */
const roleNames: Partial<Record<Role, string>> = {
  ORGANIZATION_INDIVIDUAL: 'User',
  ORGANIZATION_REPRESENTATIVE: 'Staff',
}

/** Leaves room for the person's own words above what the support team needs to know. */
export const supportEmailBody = (
  translate: Translate,
  {firstName = '', lastName = '', nin = '', phoneNumber = '', roleType}: SupportData,
) =>
  [
    '\n    ',
    translate('SUPPORT_PAGE_SEND_EMAIL_BODY'),
    '-'.repeat(28),
    `Role: ${(roleType && roleNames[roleType]) ?? ''}`,
    `First Name: ${firstName}`,
    `Last Name:  ${lastName}`,
    `Personal number(Sweden): ${nin}`,
    `Phone number: ${phoneNumber}`,
    `Device: ${deviceModel}`,
    `Zuvo App version: ${appVersion}`,
    `Revision: ${BUILD_REVISION}`,
    platformFacts(),
  ].join('\n')

/**
 * The web is asked about first, since whatever is neither web nor iOS counts as Android.
 */
const subjectKey = () => {
  if (isWeb) return 'SUPPORT_PAGE_SEND_EMAIL_SUBJECT_WEB'
  return isIOS ? 'SUPPORT_PAGE_SEND_EMAIL_SUBJECT_iOS' : 'SUPPORT_PAGE_SEND_EMAIL_SUBJECT_ANDROID'
}

/** A language may have a team of its own. */
export const supportAddress = (translate: Translate) =>
  `mailto:${encodeURI(translate('SUPPORT_PAGE_SEND_EMAIL_MAIL'))}`

/** Hands the message to the mail app, where the person sends it. */
const sendSupportEmail = async (translate: Translate, data: SupportData) => {
  // Subject and body are escaped whole, because a bare & or # would cut the link short: "Elsa &
  // Co" travels as `Elsa%20%26%20Co`, and line breaks as `%0A`. The address gets the milder
  // `encodeURI`, which leaves its @ alone.
  const subject = encodeURIComponent(translate(subjectKey()))
  const body = encodeURIComponent(supportEmailBody(translate, data))
  try {
    await openInBrowser(`${supportAddress(translate)}?subject=${subject}&body=${body}`)
  } catch (error) {
    logger.warn(`Could not open the mail app: ${error}`)
  }
}

/**
 * Without the role, as each of the next two functions sets its own. It stands after the spread and
 * so wins.
 */
type OwnRecord = Omit<SupportData, 'roleType'>

export const sendSupportEmailWithIndividualData = (translate: Translate, individual: OwnRecord) =>
  sendSupportEmail(translate, {...individual, roleType: 'ORGANIZATION_INDIVIDUAL'})

export const sendSupportEmailWithRepresentativeData = (
  translate: Translate,
  representative: OwnRecord,
) => sendSupportEmail(translate, {...representative, roleType: 'ORGANIZATION_REPRESENTATIVE'})

/** For somebody who can't log in: with what the device remembers of that phone number or e-mail address. */
export const sendSupportEmailWithPersistedData = async (
  translate: Translate,
  phoneNumberOrEmail: string,
) => {
  // A failed lookup counts like an unknown person: the mail still goes out, with the number or
  // address that was typed.
  const stored = await findStoredLogin(phoneNumberOrEmail).catch(ignoreError)
  const {firstName, lastName} = stored?.userInfo ?? {}
  // The role is told only together with a stored user record; without one, both the name and the
  // role stay empty.
  await sendSupportEmail(translate, {
    firstName,
    lastName,
    phoneNumber: phoneNumberOrEmail,
    roleType: stored?.userInfo && stored.latestRole,
  })
}

/*
 * Turns names, identity numbers, titles and durations into the texts that people see. The
 * functions are independent of each other and keep no state. Most have an answer for missing
 * values: a given fallback, a translated prompt or a blank.
 */
import {DEFAULT_WORKSPACE_NAME} from '@/core/settings/constants'
import type {Translate} from '@/core/translate'
import {toDrawable} from './to-drawable'

interface Person {
  firstName?: string | null
  lastName?: string | null
  email?: string | null
}

/**
 * One of the two names is enough; the fallback counts only when both are missing or empty.
 */
export const formatToFullName = (
  firstName?: string | null,
  lastName?: string | null,
  fallback?: string,
) => (firstName || lastName ? toDrawable(`${firstName ?? ''} ${lastName ?? ''}`) : fallback)

/**
 * Splits after the eighth sign: "123456789012" becomes "12345678-9012".
 */
export const formatFullNin = (nin: string) => `${nin.slice(0, 8)}-${nin.slice(8)}`

/** Hides the last digits of a national identity number. */
export const formatNin = (nin?: string | null) => (nin ? `${nin.slice(0, 8)}-XXXX` : ' ')

/**
 * An empty title counts as missing, too.
 */
export const formatTitle = (title: string | null | undefined, fallback: string) => title || fallback

export const userIdentification = (
  user: Person | undefined,
  translate: Translate,
  mode: 'name' | 'email',
) => {
  if (mode !== 'name') return user?.email || translate('MORE_ADD_EMAIL')
  return [user?.firstName, user?.lastName].filter(Boolean).join(' ') || translate('MORE_ADD_NAME')
}

/**
 * The default name is a fixed value, so it is swapped for its translation only here, when shown.
 */
export const formatOrganizationName = (name: string | null | undefined, translate: Translate) =>
  name === DEFAULT_WORKSPACE_NAME
    ? translate('NEW_ONBOARDING_DEFAULT_WORKSPACE_NAME')
    : (name ?? '')

/** 75 seconds are "01:15", 3600 "01:00:00". */
export const toHHMMSS = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map(part => String(part).padStart(2, '0'))
    .filter((part, index) => index > 0 || part !== '00')
    .join(':')

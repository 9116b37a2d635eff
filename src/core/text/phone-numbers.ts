import names from 'countries-list/minimal/countries.en.min.json'
import metadata from 'libphonenumber-js/metadata.min'
import {
  AsYouType,
  type CountryCode,
  getCountries,
  getCountryCallingCode,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/min'

import {deviceLocale} from '@/core/translate/device-locale'

// Over 100 KB: reach this module with import(), or from a screen that is itself loaded when opened.

interface Country {
  countryCode: string
  name: string
  /** With its plus sign. */
  callingCode: string
}

export const countries: Country[] = getCountries()
  .map(countryCode => ({
    countryCode,
    name: (names as Record<string, string>)[countryCode] ?? countryCode,
    callingCode: `+${getCountryCallingCode(countryCode)}`,
  }))
  .sort((a, b) => a.name.localeCompare(b.name, 'en'))

/** The same in a reader's language, as far as the platform knows the names: not all phones and browsers do. */
export const countriesIn = (language: string) => {
  const names =
    'DisplayNames' in Intl
      ? new Intl.DisplayNames([language], {type: 'region', fallback: 'none'})
      : undefined
  return countries
    .map(country => ({
      ...country,
      localName: names?.of(country.countryCode) ?? country.name,
    }))
    .sort((a, b) => a.localName.localeCompare(b.localName, language))
}

const byCode = (code: string) =>
  countries.find(({countryCode}) => countryCode === code.toUpperCase())
const byName = (wanted: string) => countries.find(({name}) => name === wanted)

export const getIsoCodeFromCountryName = (name: string) => byName(name)?.countryCode ?? ''
export const getCallingCodeFromCountryCode = (code: string) => byCode(code)?.callingCode ?? ''
export const getCallingCodeFromCountryName = (name: string) => byName(name)?.callingCode ?? ''

/** The country that the device is set to, as far as it tells one: "sv-SE" does, "sv" doesn't. */
export const getDeviceCountry = (locale = deviceLocale()) =>
  byCode(locale.match(/[-_]([a-z]{2})\b/i)?.[1] ?? '')

const withPlus = (text: string) => text.trim().replace(/^00/, '+')

/** Reads a number that begins with "+" or "00" and a calling code. */
export const parsePhoneNumber = (text: string) => {
  const parsed = parsePhoneNumberFromString(withPlus(text))
  return parsed && {number: parsed.number as string, isValid: parsed.isValid()}
}

export const normalizePhoneNumber = (text: string) => parsePhoneNumber(text)?.number

/** In groups, so that a wrong digit catches the eye. */
export const formatPhoneNumber = (number: string) =>
  parsePhoneNumberFromString(number)?.formatInternational() ?? number

const skipDigits = (text: string, count: number) =>
  text.replace(new RegExp(`^\\D*(?:\\d\\D*?){${count}}`), '').trim()

/** The country whose calling code a text begins with, and the rest of the text. */
export const findCountryByCallingCode = (text: string) => {
  const international = withPlus(text)
  if (!international.startsWith('+')) return
  const reader = new AsYouType()
  reader.input(international)
  const callingCode = reader.getCallingCode()
  if (!callingCode) return
  // Some countries share a code. While the digits don't tell which one it is, the largest stands for all.
  const [largest] =
    (metadata.country_calling_codes as Record<string, CountryCode[]>)[callingCode] ?? []
  const country = byCode(reader.getCountry() ?? largest ?? '')
  return country && {...country, number: skipDigits(international, callingCode.length)}
}

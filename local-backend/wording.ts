import type {IncomingHttpHeaders} from 'node:http'

import da from './words/da.json'
import en from './words/en.json'
import es from './words/es.json'
import et from './words/et.json'
import fi from './words/fi.json'
import fr from './words/fr.json'
import is from './words/is.json'
import nl from './words/nl.json'
import pt from './words/pt.json'
import sv from './words/sv.json'
import uk from './words/uk.json'

/** What the servers write themselves. */
export const languages: Partial<Record<string, typeof en>> = {
  da,
  en,
  es,
  et,
  fi,
  fr,
  is,
  nl,
  pt,
  sv,
  uk,
}

const toKnown = (language = 'en') => (Object.hasOwn(languages, language) ? language : 'en')

/** What the browser of whoever opens a page prefers. */
export const languageOf = ({headers}: {headers: IncomingHttpHeaders}) =>
  toKnown(headers['accept-language']?.slice(0, 2))

/** One text with its values. Patients and colleagues get it in their clinic's language. */
export const write = (
  language: string | undefined,
  key: Exclude<keyof typeof en, 'content'>,
  values: Record<string, string | undefined> = {},
) => {
  const words = languages[toKnown(language)] ?? en
  return words[key].replace(/\{(\w+)\}/g, (_, name) => values[name] ?? '')
}

/** English dates are written the British way: the clinics are in Europe. */
export const toLocale = (language?: string) => toKnown(language).replace('en', 'en-GB')

/** A date and time where the workspace is. */
export const formatTime = (
  {languageCode, timeZone}: {languageCode?: string; timeZone?: string},
  time: Date,
  dateStyle: 'full' | 'medium',
) => time.toLocaleString(toLocale(languageCode), {dateStyle, timeStyle: 'short', timeZone})

/** When an appointment starts. Patients elsewhere see whose hour it is. */
export const formatStart = (workspace: Parameters<typeof formatTime>[0], time: Date) => {
  const {languageCode, timeZone} = workspace
  const zone = new Intl.DateTimeFormat(toLocale(languageCode), {timeZone, timeZoneName: 'short'})
    .formatToParts(time)
    .find(({type}) => type === 'timeZoneName')
  return `${formatTime(workspace, time, 'full')} (${zone?.value})`
}

import type en from '@/translations/en.json'
import {type Catalogue, languages, loadCatalogue} from './catalogues'
import {markPageLanguage} from './device-locale'

type EnglishJson = typeof en
/** An interface, so that the compiler names it where a key is wrong, instead of listing a thousand keys. */
interface EnglishTexts extends EnglishJson {}
/** The name of a text: add new ones to en.json. */
export type TextKey = keyof EnglishTexts

export type Translate = (key: TextKey, values?: Record<string, unknown>) => string

/** The texts of one device, in the language of its locale. */
export const createI18n = (locale: string, addressTemplate: string, onReady: () => void) => {
  const language = locale.split(/[-_]/)[0] ?? 'en'
  const catalogues: Record<string, Catalogue> = {}
  const loads: Record<string, Promise<void>> = {}
  const listeners = new Set<() => void>()

  const load = (wanted: string) => {
    loads[wanted] ??= loadCatalogue(wanted, addressTemplate).then(
      texts => {
        catalogues[wanted] = texts
      },
      error => {
        delete loads[wanted]
        throw error
      },
    )
    return loads[wanted]
  }

  /** English stands in for a missing text, the key for a missing English one. */
  const getFixedT =
    (wanted = language): Translate =>
    (key, values = {}) => {
      const english = catalogues.en?.[key] ?? key
      const text = catalogues[wanted]?.[key] ?? english
      // Where English begins with a word, a blank before the translation is a slip that would push its line in.
      const whole = /^\p{L}/u.test(english) ? text.trimStart() : text
      return whole.replace(/\{(\w+)\}/g, (_, name) => `${values[name] ?? ''}`)
    }

  const current = languages.includes(language) ? language : 'en'

  const i18n = {
    language,
    /** The device's language, or English where the app doesn't speak it. */
    textLanguage: current,
    isReady: false,
    translate: getFixedT(),
    getFixedT,
    load,
    isLoaded: (wanted: string) => wanted in catalogues,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    /** Makes a new function, so that whoever shows texts already shows them as they are now. */
    renew() {
      i18n.translate = getFixedT()
      for (const listener of listeners) listener()
    },
  }

  Promise.allSettled([load(current), load('en')]).then(() => {
    i18n.isReady = true
    markPageLanguage(current)
    i18n.renew()
    onReady()
  })
  return i18n
}

export type I18n = ReturnType<typeof createI18n>

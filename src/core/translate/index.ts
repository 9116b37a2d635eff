import {useSyncExternalStore} from 'react'

import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {type Catalogue, languages, loadCatalogue} from './catalogues'
import {deviceLocale} from './device-locale'

export type Translate = (key: string, values?: Record<string, unknown>) => string

type I18n = ReturnType<typeof createI18n>

let instance: I18n | undefined

const createI18n = (addressTemplate: string, onReady: () => void) => {
  const language = deviceLocale().split(/[-_]/)[0] ?? 'en'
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
      const text = catalogues[wanted]?.[key] ?? catalogues.en?.[key] ?? key
      return text.replace(/\{(\w+)\}/g, (_, name) => `${values[name] ?? ''}`)
    }

  const i18n = {
    language,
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
  }

  const current = languages.includes(language) ? language : 'en'
  Promise.allSettled([load(current), load('en')]).then(() => {
    i18n.isReady = true
    // A new function, so that whoever already shows keys shows the texts now.
    i18n.translate = getFixedT()
    for (const listener of listeners) listener()
    onReady()
    // Only later screens show dates, and English is built in.
    if (current === 'en') return
    import('@/core/date-locale')
      .then(({setDateLocale}) => setDateLocale(current))
      .catch(error => logger.warn(`Dates are shown in English: ${error}`))
  })
  return i18n
}

/** Makes the one translation instance; it answers at once, while its texts are still on their way. */
export const configureI18n = (addressTemplate: string, onReady: () => void) => {
  if (instance) logger.info('I18n service already configured.')
  instance ??= createI18n(addressTemplate, onReady)
  return instance
}

export const getI18nInstance = () => instance

export const getTranslate = () => assertNonNull(instance).translate

const subscribe = (listener: () => void) => assertNonNull(instance).subscribe(listener)

export const useTranslate = () => useSyncExternalStore(subscribe, getTranslate)

export const useTextsReady = () =>
  useSyncExternalStore(subscribe, () => assertNonNull(instance).isReady)

/** For texts in another person's language, whatever the language of this device. */
export const getFixedTranslate = async (language: string): Promise<Translate> => {
  const i18n = assertNonNull(instance)
  if (languages.includes(language) && !i18n.isLoaded(language)) await i18n.load(language)
  return i18n.getFixedT(language || undefined)
}

import {useSyncExternalStore} from 'react'

import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {languages} from './catalogues'
import {createI18n, type TextKey, type Translate} from './create-i18n'
import {deviceLocale} from './device-locale'

export type {TextKey, Translate}

type I18n = ReturnType<typeof createI18n>

let instance: I18n | undefined

/** Only later screens show dates, and English is built in. */
const loadDateLocale = async (language: string) => {
  if (language === 'en' || !languages.includes(language)) return
  try {
    const {setDateLocale} = await import('@/core/text/date-locale')
    await setDateLocale(language)
  } catch (error) {
    logger.warn(`Dates are shown in English: ${error}`)
  }
}

/** Makes the one translation instance; it answers at once, while its texts are still on their way. */
export const configureI18n = (addressTemplate: string, onReady: () => void) => {
  if (instance) {
    logger.info('I18n service already configured.')
    return instance
  }
  const i18n = createI18n(deviceLocale(), addressTemplate, () => {
    onReady()
    loadDateLocale(i18n.language)
  })
  instance = i18n
  return i18n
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

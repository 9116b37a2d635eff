import {useSyncExternalStore} from 'react'

import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {languages} from './catalogues'
import {createI18n, type I18n, type TextKey, type Translate} from './create-i18n'
import {deviceLocale} from './device-locale'
import {loadDateLocale} from './load-date-locale'

export type {TextKey, Translate}

let instance: I18n | undefined

/** Makes the one translation instance; it answers at once, while its texts are still on their way. */
export const configureI18n = (addressTemplate: string, onReady: () => void) => {
  if (instance) {
    logger.info('I18n service already configured.')
    return instance
  }
  const i18n = createI18n(deviceLocale(), addressTemplate, () => {
    onReady()
    loadDateLocale(i18n)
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

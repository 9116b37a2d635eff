import {logger} from '@/core/logger'
import {languages} from './catalogues'
import type {I18n} from './create-i18n'

/** Only later screens show dates, and English is built in. One that is open by then is drawn anew. */
export const loadDateLocale = async ({language, renew}: Pick<I18n, 'language' | 'renew'>) => {
  if (language === 'en' || !languages.includes(language)) return
  try {
    const {setDateLocale} = await import('@/core/text/date-locale')
    await setDateLocale(language)
    renew()
  } catch (error) {
    logger.warn(`Dates are shown in English: ${error}`)
  }
}

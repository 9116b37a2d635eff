import {useEffect, useState} from 'react'

import type {SelectItem} from '@/components/controls/select-picker-props'
import {logger} from '@/core/logger'
import {getI18nInstance} from '@/core/translate'

/** The countries in the reader's language. Their table is large, so it comes when a field first asks for it. */
export const useCountryItems = (chosen?: string) => {
  const [items, setItems] = useState<SelectItem[]>()

  useEffect(() => {
    import('@/core/text/phone-numbers').then(
      ({countriesIn}) => {
        const countries = countriesIn(getI18nInstance()?.textLanguage ?? 'en')
        setItems(countries.map(({name, localName}) => ({label: localName, value: name})))
      },
      () => logger.warn('Failed to load the countries'),
    )
  }, [])

  return items ?? (chosen ? [{label: chosen, value: chosen}] : [])
}

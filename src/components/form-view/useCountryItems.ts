import {useEffect, useState} from 'react'

import type {SelectItem} from '@/components/controls/select-picker-props'
import {logger} from '@/core/logger'

/** The countries by name. Their table is large, so it comes when a field first asks for it. */
export const useCountryItems = (chosen?: string) => {
  const [items, setItems] = useState<SelectItem[]>()

  useEffect(() => {
    import('@/core/text/phone-numbers').then(
      ({countries}) => setItems(countries.map(({name}) => ({label: name, value: name}))),
      () => logger.warn('Failed to load the countries'),
    )
  }, [])

  return items ?? (chosen ? [{label: chosen, value: chosen}] : [])
}

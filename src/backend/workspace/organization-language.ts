import {useEffect, useState} from 'react'
import {useSelector} from 'react-redux'

import {ignoreError} from '@/core/async/do-nothing'
import {getFixedTranslate, type Translate} from '@/core/translate'
import {selectOrganization} from '@/state/organization'
import {currentState} from '@/state/store/store-access'

/** For texts that patients get: in the first language of the workspace's country, whatever this device is set to. */
export const getOrganizationLanguageTranslate = async () => {
  const {countryCode} = selectOrganization(currentState())
  const {countries} = await import('countries-list')
  const country = countries[countryCode?.toUpperCase() as keyof typeof countries]
  return getFixedTranslate(country?.languages[0] ?? 'en')
}

/** The same for a screen. Nothing until the texts are there. */
export const useOrganizationLanguageTranslate = () => {
  const {countryCode} = useSelector(selectOrganization)
  const [translate, setTranslate] = useState<Translate>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: the country decides the language
  useEffect(() => {
    let isAwaited = true
    setTranslate(undefined)
    getOrganizationLanguageTranslate().then(next => {
      if (isAwaited) setTranslate(() => next)
    }, ignoreError)
    return () => {
      isAwaited = false
    }
  }, [countryCode])

  return translate
}

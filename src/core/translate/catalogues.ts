import {ignoreError} from '@/core/async/do-nothing'
import {readJson} from '@/core/async/read-json'
import {within} from '@/core/async/within'
import {appVersion} from '@/core/device/app-version'
import {createStorageEntry} from '@/core/device/storage-entry'

export const languages = ['da', 'en', 'es', 'et', 'fi', 'fr', 'is', 'nl', 'pt', 'sv', 'uk']

/** Key to text, in one language. */
export type Catalogue = Record<string, string>

interface KeptCatalogue {
  version: string
  savedAt: number
  texts: Catalogue
}

const expiry = 14_400_000
// The first screen waits for its texts, so a server that doesn't answer must not hold it up for ever.
const patience = 8_000

/** From the device while fresh, else from the translation store; English is also part of the app itself. */
export const loadCatalogue = async (language: string, addressTemplate: string) => {
  const cache = createStorageEntry<KeptCatalogue>(`zuvo-texts-${language}`)
  const kept = await cache.get()
  const usable = kept?.version === appVersion ? kept : null
  if (usable?.texts && Date.now() - (usable.savedAt ?? 0) < expiry) return usable.texts

  const address = `${addressTemplate.replace('{lng}', language)}?v=${encodeURIComponent(appVersion)}`
  try {
    const texts: Catalogue = await within(patience, readJson(address))
    cache.set({version: appVersion, savedAt: Date.now(), texts}).catch(ignoreError)
    return texts
  } catch (error) {
    if (usable?.texts) return usable.texts
    if (language === 'en') return (await import('@/translations/en.json')).default as Catalogue
    throw error
  }
}

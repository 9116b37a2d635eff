import {fetchInTime} from '@/core/async/fetch-in-time'
import {logger} from '@/core/logger'
import {stockPhotos} from '@/core/settings/environment'
import {getI18nInstance} from '@/core/translate'

export interface StockPhoto {
  width: number
  height: number
  /** For the grid. */
  thumb: string
  /** What is uploaded. */
  large: string
}

interface PhotoRecord {
  width?: number
  height?: number
  src?: {original?: string; large2x?: string; medium?: string}
}

/** The locale that the photo service knows for each of the app's languages; English for the others. */
const locales: Record<string, string> = {
  da: 'da-DK',
  es: 'es-ES',
  fi: 'fi-FI',
  fr: 'fr-FR',
  nl: 'nl-NL',
  pt: 'pt-BR',
  sv: 'sv-SE',
  uk: 'uk-UA',
}

const toStockPhoto = ({width = 0, height = 0, src}: PhotoRecord): StockPhoto => ({
  width,
  height,
  thumb: src?.medium ?? '',
  large: src?.large2x ?? '',
})

/** Free photos for a word. Without the service's key nobody can search. */
export const getStockPhotos = async (
  query: string,
  language = getI18nInstance()?.language ?? 'en',
): Promise<StockPhoto[]> => {
  const {address, key} = stockPhotos()
  if (!key) throw new Error('This build has no key for the photo service.')
  const search = [
    `locale=${locales[language] ?? 'en-US'}`,
    `query=${encodeURIComponent(query || 'zuvo')}`,
    'per_page=48',
  ].join('&')
  const response = await fetchInTime(`${address}/v1/search?${search}`, {
    headers: {Authorization: key},
  })
  if (!response.ok) throw new Error(`The photo service answered ${response.status}`)
  const {photos} = await response.json().catch(error => {
    logger.info(`Error when fetching images, error: ${error}`)
    throw error
  })
  return photos.map(toStockPhoto)
}

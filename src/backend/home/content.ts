import {ignoreError} from '@/core/async/do-nothing'
import {readJson} from '@/core/async/read-json'
import {logger} from '@/core/logger'
import {strapiApi} from '@/core/settings/environment'
import {toPathSegment} from '@/core/text/to-path-segment'
import {getI18nInstance} from '@/core/translate'
import type {
  HomeArticle,
  HomeTabConfig,
  QuickLink,
  VideoBannerSet,
  WorkspaceCard,
} from '@/state/records/content'

// The content service needs no sign-in. None of these calls fails: what can't be read is missing.

const getLanguage = () => getI18nInstance()?.language ?? 'en'

/** Reads a document in the user's language, or in English where that has none. */
const getLocalizedContent = async <Document>(path: string): Promise<Document | undefined> => {
  const address = strapiApi() + path
  const document = await readJson(`${address}?_locale=${getLanguage()}`).catch(ignoreError)
  const isEmpty = !document || document.length === 0
  if (!isEmpty) return document
  try {
    return await readJson(`${address}?_locale=en`)
  } catch (error) {
    logger.error(`error in retrieving ${address} with fallback locale: ${error}`)
    return document
  }
}

export const getHomeTabConfig = () => getLocalizedContent<HomeTabConfig>('/home-tab')
export const getMyWorkspaceCards = () => getLocalizedContent<WorkspaceCard[]>('/my-workspaces')
export const getAboutWorkspaceCards = () =>
  getLocalizedContent<WorkspaceCard[]>('/about-workspaces')
export const getMyWorkspaceCard = (id: string) =>
  getLocalizedContent<WorkspaceCard>(`/my-workspaces/${toPathSegment(id)}`)
export const getAboutWorkspaceCard = (id: string) =>
  getLocalizedContent<WorkspaceCard>(`/about-workspaces/${toPathSegment(id)}`)
export const getHomeArticle = async (id: string): Promise<HomeArticle | undefined> =>
  readJson(`${strapiApi()}/home-articles/${toPathSegment(id)}`).catch(ignoreError)
export const getQuickLinks = () => getLocalizedContent<QuickLink[]>('/quick-links')

const bannerKeys = ['login', 'meeting'] as const

/** The films behind the start screen and the meetings banner. English fills in what the user's language lacks. */
export const getVideoBanners = async () => {
  const banners: VideoBannerSet = {}
  for (const language of [getLanguage(), 'en']) {
    const address = `${strapiApi()}/video-banner?_locale=${language}`
    try {
      const document: VideoBannerSet = await readJson(address)
      for (const key of bannerKeys) {
        if (typeof document[key] === 'object') banners[key] ??= document[key]
      }
    } catch (error) {
      logger.error(`error in retrieving ${address}: ${error}`)
    }
  }
  return banners
}

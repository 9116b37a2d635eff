import {EDIT_MODE_DUPLICATE, MAX_ARTICLE_TITLE_LENGTH} from '@/core/settings/constants'
import type {Translate} from '@/core/translate'

/** The title that the editor begins with. A duplicate says that it is one. */
export const getNewTitleFromArticle = (mode: string, translate: Translate, title = '') => {
  if (mode !== EDIT_MODE_DUPLICATE) return title
  const suffix = translate('ARTICLE_TITLE_COPY_SUFFIX')
  const ending = `(${suffix})`
  const base = title.endsWith(ending) ? title.slice(0, -ending.length) + suffix : title
  const room = MAX_ARTICLE_TITLE_LENGTH - ending.length - 1
  return `${base.length > room ? `${base.slice(0, room - 3)}...` : base} ${ending}`
}

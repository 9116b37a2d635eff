import type {ArticleListItem} from '@/api-clients/library'

/** Whoever isn't a professional never sees internal posts, whatever the server sends. */
export const visibleArticles = (articles: ArticleListItem[], isRepresentative: boolean) =>
  articles.filter(({isInternal}) => isRepresentative || !isInternal)

const words = (text: string) => text.toLowerCase().split(' ').filter(Boolean)

const scoreOf = ({title, tags}: ArticleListItem, keywords: string[]) => {
  const terms = [...words(title), ...tags.map(tag => tag.toLowerCase())]
  let score = 0
  for (const keyword of keywords) {
    for (const term of terms) {
      if (term === keyword) score += 4
      else if (term.includes(keyword)) score += keyword.length === 1 ? 1 : 2
    }
  }
  return score
}

/** The posts whose title or tags match the search, the best first; all of them without a search. */
export const searchArticles = (
  articles: ArticleListItem[],
  query: string,
  isRepresentative: boolean,
) => {
  const visible = visibleArticles(articles, isRepresentative)
  const keywords = words(query)
  if (keywords.length === 0) return visible
  return visible
    .map(article => ({article, score: scoreOf(article, keywords)}))
    .filter(({score}) => score > 0)
    .sort((one, other) => other.score - one.score)
    .map(({article}) => article)
}

import type {Article} from '@/state/records/article'

type Texts = Partial<Pick<Article, 'listSummary' | 'abstract' | 'body' | 'sections'>>

/** What stands above a post. Some posts begin with their own summary. */
export const leadOf = ({listSummary, body}: Texts) =>
  body?.includes(listSummary ?? '') ? '' : listSummary

/** All that its readers see, in that order. */
export const wholeText = ({abstract, sections = [], ...article}: Texts) =>
  [
    leadOf(article),
    abstract,
    article.body,
    ...sections.flatMap(({title, body}) => [title && `## ${title}`, body]),
  ]
    .filter(Boolean)
    .join('\n\n')

import {type MarkdownNode, markersOf, parseMarkdown} from '@/components/markdown/parse-markdown'
import type {Article} from '@/state/records/article'

type Texts = Partial<Pick<Article, 'listSummary' | 'abstract' | 'body' | 'sections'>>

/** What stands above a post. Some posts begin with their own summary. */
export const leadOf = ({listSummary, body}: Texts) =>
  body?.includes(listSummary ?? '') ? '' : listSummary

/** In one text with "+ Bisoprolol", "- Waran" would read as a medicine to leave out. A list with "*" keeps its dots. */
const keepDots = (text = '') => {
  const lines = text.split('\n')
  const mark = (nodes: MarkdownNode[]) => {
    for (const node of nodes) {
      const items = node.type === 'bullet_list' && markersOf(node)[0] === '•' ? node.children : []
      for (const {token} of items) {
        const at = token.map?.[0] ?? 0
        lines[at] = lines[at]?.replace(token.markup, '*') ?? ''
      }
      mark(node.children)
    }
  }
  mark(parseMarkdown(text) ?? [])
  return lines.join('\n')
}

/** All that its readers see, in that order. */
export const wholeText = ({abstract, sections = [], ...article}: Texts) =>
  [
    leadOf(article),
    abstract,
    article.body,
    ...sections.flatMap(({title, body}) => [title && `## ${title}`, body]),
  ]
    .filter(Boolean)
    .map(keepDots)
    .join('\n\n')

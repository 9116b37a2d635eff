import MarkdownIt, {type Token} from 'markdown-it'

export interface MarkdownNode {
  type: string
  token: Token
  children: MarkdownNode[]
}

const parser = new MarkdownIt({html: false, breaks: true})
// Links may also name screens and ready answers, so they stay as written. Who follows one judges it.
parser.validateLink = () => true
parser.normalizeLink = link => link

// Nobody formats so much by hand, but somebody may try to freeze another person's app.
const MAX_LENGTH = 20_000
const MAX_PIECES = 5_000

const toTree = (tokens: Token[]) => {
  const root: MarkdownNode[] = []
  const open = [root]
  for (const token of tokens) {
    if (token.nesting < 0) {
      open.pop()
      continue
    }
    const children = token.type === 'inline' ? toTree(token.children ?? []) : []
    open.at(-1)?.push({type: token.type.replace('_open', ''), token, children})
    if (token.nesting > 0) open.push(children)
  }
  return root
}

/** Nothing for a text that is better shown as it is written. */
export const parseMarkdown = (text: string) => {
  if (text.length > MAX_LENGTH) return
  const tokens = parser.parse(text, {})
  // "-" and "+" are answers of their own, and would both be an empty list.
  if (!tokens.some(({content}) => content)) return
  const pieces = tokens.reduce((sum, {children}) => sum + 1 + (children?.length ?? 0), 0)
  return pieces > MAX_PIECES ? undefined : toTree(tokens)
}

/** What is written, without any form. */
export const textOf = ({token, children}: MarkdownNode): string =>
  children.length ? children.map(textOf).join('') : token.content

import MarkdownIt, {type Token} from 'markdown-it'

// Doses and limits must read as they were typed: a sign that can belong to a number is never taken for a form.

export interface MarkdownNode {
  type: string
  token: Token
  children: MarkdownNode[]
}

const parser = new MarkdownIt({html: false, breaks: true, linkify: true})
// Links may also name screens and ready answers, so they stay as written. Who follows one judges it.
// "[400](2)" is no link.
parser.validateLink = link => !link || /^\/|^[a-z][\w+.-]*[:=]|\.[a-z]{2}/i.test(link)
parser.normalizeLink = link => link
parser.normalizeLinkText = text => text

// An address becomes a link by how it begins: "Take one.No more" holds none.
const {linkify} = parser
for (const beginning of ['ftp:', 'mailto:', '//']) linkify.add(beginning, null)
linkify.set({fuzzyLink: false, fuzzyEmail: false}).add('www.', {
  validate: (text, position) =>
    Math.max(0, linkify.testSchemaAt(`//${text.slice(position)}`, 'https:', 0) - 2),
  normalize: match => {
    match.url = `https://${match.url}`
  },
})

// "2 st*500 mg and 1 st*250 mg": signs within a word form nothing. Nor do they begin anything at its end: "(500 mg)*, (400 mg)*".
const endOfWord = /^\S[\p{Pe}\p{Pf}.,;:!?]/u
parser.inline.State = class extends parser.inline.State {
  override scanDelims(start: number) {
    const signs = super.scanDelims(start, false)
    const around = this.src.charAt(start - 1) + this.src.charAt(start + signs.length)
    return {...signs, can_open: signs.can_open && !endOfWord.test(around)}
  }
}

// Nor do they between numbers, "2 *500 mg and 3* 250 mg", where something is to be filled in, "__/__/2027", where a star is
// alone in its line and leads to a note below, or where "`" is an apostrophe. Slanted words over two lines show theirs, too.
const plainSigns =
  /(?<=\p{N}[)\]\t\p{Zs}]*)[*_~`]+(?=[([\t\p{Zs}]*\p{N})|(?<=^|[\s/:-])_+(?=[\s/:-]|$)|\*(?<=^[^*\n]*\*)(?=[^*\n]*$)|(?<=\p{L})`(?=\p{L})/muy
parser.inline.ruler.before('escape', 'plain signs', (state, silent) => {
  plainSigns.lastIndex = state.pos
  const signs = plainSigns.exec(state.src)?.[0]
  if (!signs) return false
  if (!silent) state.pending += signs
  state.pos += signs.length
  return true
})

// "# 3" is a number, which "## 3 weeks later" can't be, and signs alone are no heading.
const {ruler} = new MarkdownIt().block
ruler.enableOnly('heading')
const [parseHeading] = ruler.getRules('')
parser.block.ruler.at(
  'heading',
  (state, line, ...rest) => {
    const start = (state.bMarks[line] ?? 0) + (state.tShift[line] ?? 0)
    const hasWords = /^(#[^\p{L}\p{N}]*\p{L}|##.*\p{N})/u.test(
      state.src.slice(start, state.eMarks[line]),
    )
    return hasWords && Boolean(parseHeading?.(state, line, ...rest))
  },
  {alt: ['paragraph', 'reference', 'blockquote']},
)

// A line of signs below a text is no heading: "5 + 5\n=\n10".
parser.disable('lheading')

/** "Call if it is\n> 38.5" */
const limit = />[^\p{L}\p{N}>]*\p{N}/u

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

const wordsOf = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '')

/** Some forms drop what stands in their way: a table the cells beyond its last column, "~~~ 500 mg" all of it. */
const isWhole = (text: string, tokens: Token[]) => {
  const kept = tokens.map(({type, info, content}) => (type === 'list_item_open' ? info : content))
  return wordsOf(kept.join('')) === wordsOf(text)
}

/** Nothing for a text that is better shown as it is written. */
export const parseMarkdown = (text: string) => {
  if (text.length > MAX_LENGTH) return
  parser[limit.test(text) ? 'disable' : 'enable']('blockquote')
  const tokens = parser.parse(text, {})
  // "-" and "+" are answers of their own, and would both be an empty list.
  if (!tokens.some(({content}) => content) || !isWhole(text, tokens)) return
  const pieces = tokens.reduce((sum, {children}) => sum + 1 + (children?.length ?? 0), 0)
  return pieces > MAX_PIECES ? undefined : toTree(tokens)
}

/**
 * What stands before an item is what was typed there: its own number, which need not follow the one above, or its sign.
 * "- Metoprolol" may say what to leave out, and "- 2.5" be less than nothing. Only "*" means nothing but a dot.
 */
export const markersOf = ({token: {markup}, children}: MarkdownNode) =>
  children.map(({token}) => token.info + (markup === '*' ? '•' : markup))

/** What is written, without any form. */
export const textOf = ({token, children}: MarkdownNode): string =>
  children.length ? children.map(textOf).join('') : token.content

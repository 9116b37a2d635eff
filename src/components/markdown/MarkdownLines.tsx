import {Fragment, type ReactNode} from 'react'
import type {StyleProp, TextStyle} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import type {MarkdownElement} from './MarkdownStyle'
import {type MarkdownNode, textOf} from './parse-markdown'

export interface MarkdownLinks {
  onLinkPress?: (link: string) => void
  /** Gives what stands in the place of a link, on a line of its own. With nothing, the link stays in its text. */
  renderLink?: (link: string, title: string) => ReactNode
}

interface Props extends MarkdownLinks {
  nodes: MarkdownNode[]
  styleOf: (element: MarkdownElement) => StyleProp<TextStyle>
  style?: StyleProp<TextStyle>
  renderMedia?: (address: string, description: string) => ReactNode
}

const isBreak = ({type}: MarkdownNode) => type === 'softbreak' || type === 'hardbreak'
const isBlank = (node: MarkdownNode) =>
  isBreak(node) || (node.type === 'text' && !node.token.content.trim())
const linkOf = ({token}: MarkdownNode) => token.attrGet('href') ?? token.attrGet('src') ?? ''

/** Lines of text, and what stands between them: buttons and pictures. */
export function MarkdownLines({
  nodes,
  styleOf,
  style,
  onLinkPress,
  renderLink,
  renderMedia,
}: Props) {
  const drawSpan = (node: MarkdownNode, key: number): ReactNode => {
    const {type, token, children} = node
    if (isBreak(node)) return '\n'
    if (type === 'link' || type === 'image') {
      const link = linkOf(node)
      return (
        <SensitiveText
          key={key}
          style={styleOf('a')}
          onPress={onLinkPress && (() => onLinkPress(link))}
        >
          {type === 'link' ? children.map(drawSpan) : textOf(node) || link}
        </SensitiveText>
      )
    }
    if (!token.tag) return token.content
    return (
      <SensitiveText key={key} style={styleOf(token.tag as MarkdownElement)}>
        {children.length ? children.map(drawSpan) : token.content}
      </SensitiveText>
    )
  }

  const drawApart = (node: MarkdownNode) => {
    const draw = {link: renderLink, image: renderMedia}[node.type]
    return draw?.(linkOf(node), textOf(node))
  }

  const lines: ReactNode[] = []
  let line: MarkdownNode[] = []
  const endLine = () => {
    // Beside a button or picture, a blank would be an empty line.
    const text = line.filter(
      (node, index) => !isBlank(node) || (index > 0 && index < line.length - 1),
    )
    if (text.length) {
      lines.push(
        <SensitiveText key={lines.length} style={[styleOf('text'), style]}>
          {text.map(drawSpan)}
        </SensitiveText>,
      )
    }
    line = []
  }
  for (const node of nodes) {
    const apart = drawApart(node)
    if (apart) {
      endLine()
      lines.push(<Fragment key={lines.length}>{apart}</Fragment>)
    } else {
      line.push(node)
    }
  }
  endLine()
  return lines
}

import {Fragment, type ReactNode} from 'react'
import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {MarkdownStyle} from './MarkdownStyle'
import {type MarkdownNode, textOf} from './parse-markdown'

export interface MarkdownLook {
  textColor: string
  linkColor: string
  onLinkPress?: (link: string) => void
  /** Gives the button that stands in the place of a link, if one does. */
  renderButton?: (link: string, title: string) => ReactNode
}

interface Props extends MarkdownLook {
  nodes: MarkdownNode[]
  style?: object
}

const isBreak = ({type}: MarkdownNode) => type === 'softbreak' || type === 'hardbreak'
const linkOf = ({token}: MarkdownNode) => token.attrGet('href') ?? token.attrGet('src') ?? ''

/** Lines of text, and the buttons between them. */
export function MarkdownLines({nodes, style, renderButton, ...look}: Props) {
  const {textColor, linkColor, onLinkPress} = look

  const drawSpan = (node: MarkdownNode, key: number): ReactNode => {
    const {type, token, children} = node
    if (isBreak(node)) return '\n'
    if (type === 'link' || type === 'image') {
      const link = linkOf(node)
      return (
        <SensitiveText
          key={key}
          style={[styles.link, {color: linkColor}]}
          onPress={onLinkPress && (() => onLinkPress(link))}
        >
          {type === 'link' ? children.map(drawSpan) : textOf(node) || link}
        </SensitiveText>
      )
    }
    const form = styles[type as keyof typeof styles]
    if (!form) return token.content
    return (
      <SensitiveText key={key} style={form}>
        {children.length ? children.map(drawSpan) : token.content}
      </SensitiveText>
    )
  }

  const lines: ReactNode[] = []
  let line: MarkdownNode[] = []
  const endLine = () => {
    if (line.some(node => !isBreak(node))) {
      lines.push(
        <SensitiveText key={lines.length} style={[MarkdownStyle.text, {color: textColor}, style]}>
          {line.map(drawSpan)}
        </SensitiveText>,
      )
    }
    line = []
  }
  for (const node of nodes) {
    const button = node.type === 'link' && renderButton?.(linkOf(node), textOf(node))
    if (button) {
      endLine()
      lines.push(<Fragment key={lines.length}>{button}</Fragment>)
    } else {
      line.push(node)
    }
  }
  endLine()
  return lines
}

const styles = StyleSheet.create({
  link: {textDecorationLine: 'underline'},
  strong: {fontFamily: 'opensans-semibold'},
  em: {fontFamily: 'opensans-italic'},
  s: {textDecorationLine: 'line-through'},
  code_inline: MarkdownStyle.code,
})

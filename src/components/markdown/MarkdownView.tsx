import {type ReactNode, useMemo} from 'react'
import {View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {MarkdownLines, type MarkdownLook} from './MarkdownLines'
import {blockStyles, headingStyles, MarkdownStyle} from './MarkdownStyle'
import {type MarkdownNode, parseMarkdown} from './parse-markdown'

interface Props extends MarkdownLook {
  children: string
}

/** Some forty pages. More would freeze the app while it is drawn. */
const MAX_SHOWN_LENGTH = 100_000

/** Draws a text that people wrote or the clinic composed. HTML in it stays text, and a picture is a link to it. */
export function MarkdownView({children: text, ...look}: Props) {
  const color = look.textColor
  const plain = [MarkdownStyle.text, {color}]
  const blocks = useMemo(() => parseMarkdown(text), [text])
  if (!blocks) {
    const isCut = text.length > MAX_SHOWN_LENGTH
    return (
      <SensitiveText style={plain}>
        {isCut ? `${text.slice(0, MAX_SHOWN_LENGTH)}…` : text}
      </SensitiveText>
    )
  }

  const drawItem = (marker: string, {children}: MarkdownNode, key: number) => (
    <View key={key} role="listitem" style={MarkdownStyle.item}>
      <SensitiveText style={plain}>{marker}</SensitiveText>
      <View style={MarkdownStyle.itemContent}>{children.map(drawBlock)}</View>
    </View>
  )

  const drawBlock = ({type, token, children}: MarkdownNode, key: number): ReactNode => {
    switch (type) {
      case 'inline':
        return <MarkdownLines key={key} nodes={children} {...look} />
      case 'heading':
        return (
          <View key={key} role="heading" aria-level={Number(token.tag.slice(1))}>
            <MarkdownLines
              nodes={children.flatMap(({children}) => children)}
              style={headingStyles[token.tag]}
              {...look}
            />
          </View>
        )
      case 'fence':
      case 'code_block':
        return (
          <SensitiveText key={key} style={[plain, MarkdownStyle.code, MarkdownStyle.codeBlock]}>
            {token.content.trimEnd()}
          </SensitiveText>
        )
      case 'hr':
        return <View key={key} style={[MarkdownStyle.rule, {backgroundColor: color}]} />
      case 'bullet_list':
      case 'ordered_list': {
        const start = Number(token.attrGet('start') ?? 1)
        return (
          <View key={key} role="list" style={blockStyles[type]}>
            {children.map((item, index) =>
              drawItem(type === 'bullet_list' ? '•' : `${start + index}.`, item, index),
            )}
          </View>
        )
      }
      default:
        return (
          <View key={key} style={[blockStyles[type], {borderColor: color}]}>
            {children.map(drawBlock)}
          </View>
        )
    }
  }

  return <View style={MarkdownStyle.body}>{blocks.map(drawBlock)}</View>
}

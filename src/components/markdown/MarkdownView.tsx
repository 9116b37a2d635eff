import {type ReactNode, useMemo} from 'react'
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {toDrawable} from '@/core/text/to-drawable'
import {Cerulean, DravonelBlack} from '@/core/theme/colors'
import {MarkdownLines, type MarkdownLinks} from './MarkdownLines'
import {type MarkdownElement, type MarkdownStyle, markdownStyle} from './MarkdownStyle'
import {type MarkdownNode, markersOf, parseMarkdown} from './parse-markdown'

interface Props extends MarkdownLinks {
  children: string
  textColor?: string
  linkColor?: string
  /** What is to look different, by element: `{text: {fontSize: 19}, h1: {…}}`. */
  styles?: MarkdownStyle
  /** Shows a picture or film. Without it there is a link in its place. */
  renderMedia?: (address: string, description: string) => ReactNode
}

/** Some forty pages. More would freeze the app while it is drawn. */
const MAX_SHOWN_LENGTH = 100_000

/**
 * Draws a text that people wrote or the clinic composed. HTML in it stays text. `useMarkdownLinks` gives what makes
 * its links work.
 */
export function MarkdownView({
  children,
  textColor = DravonelBlack,
  linkColor = Cerulean,
  styles,
  ...look
}: Props) {
  // The ring of the focus is seen wherever the link can be read.
  const link = {color: linkColor, outlineColor: linkColor}
  const colours: MarkdownStyle = {text: {color: textColor}, a: link}
  const styleOf = (element: MarkdownElement) => [
    markdownStyle[element],
    colours[element],
    styles?.[element],
  ]

  const text = useMemo(() => toDrawable(children), [children])
  const blocks = useMemo(() => parseMarkdown(text), [text])
  if (!blocks) {
    const isCut = text.length > MAX_SHOWN_LENGTH
    return (
      <SensitiveText style={styleOf('text')}>
        {isCut ? `${text.slice(0, MAX_SHOWN_LENGTH)}…` : text}
      </SensitiveText>
    )
  }

  const drawBlock = (node: MarkdownNode, key: number): ReactNode => {
    const {type, token, children} = node
    const element = token.tag as MarkdownElement
    switch (type) {
      case 'inline':
        return <MarkdownLines key={key} nodes={children} styleOf={styleOf} {...look} />
      case 'heading':
        return (
          <View key={key} role="heading" aria-level={Number(element.slice(1))}>
            <MarkdownLines
              nodes={children.flatMap(({children}) => children)}
              styleOf={styleOf}
              style={styleOf(element)}
              {...look}
            />
          </View>
        )
      case 'fence':
      case 'code_block':
        return (
          <SensitiveText key={key} style={[styleOf('text'), styleOf('code'), styleOf('pre')]}>
            {token.content.trimEnd()}
          </SensitiveText>
        )
      case 'hr':
        return <View key={key} style={[{backgroundColor: textColor}, styleOf('hr')]} />
      case 'bullet_list':
      case 'ordered_list': {
        const markers = markersOf(node)
        return (
          <View key={key} role="list" style={styleOf(element)}>
            {children.map(({children}, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: an item is nothing but its place
              <View key={index} role="listitem" style={styleOf('li')}>
                <SensitiveText style={[styleOf('text'), styleOf('marker')]}>
                  {markers[index]}
                </SensitiveText>
                <View style={ownStyles.itemContent}>{children.map(drawBlock)}</View>
              </View>
            ))}
          </View>
        )
      }
      default:
        return (
          <View key={key} style={[{borderColor: textColor}, styleOf(element)]}>
            {children.map(drawBlock)}
          </View>
        )
    }
  }

  return <View style={styleOf('body')}>{blocks.map(drawBlock)}</View>
}

const ownStyles = StyleSheet.create({
  itemContent: {flexShrink: 1, flexGrow: 1, gap: 4},
})

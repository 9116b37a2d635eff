import {InlineVideo} from '@/components/film/InlineVideo'
import {MarkdownView} from '@/components/markdown/MarkdownView'
import {useMarkdownLinks} from '@/components/markdown/useMarkdownLinks'
import {ScalableImage} from '@/components/pictures/ScalableImage'
import {markdownStyles} from './markdown-styles'

interface Props {
  /** Markdown. */
  text: string
  /** Of the post or template that the text belongs to. */
  title: string
  look?: Parameters<typeof markdownStyles>[0]
}

/** A text to be read at length, with its pictures and films in place. */
export function LongText({text, title, look}: Props) {
  const links = useMarkdownLinks({isInPost: true})
  return (
    <MarkdownView
      {...links}
      styles={markdownStyles(look)}
      renderMedia={address =>
        address.endsWith('mp4') ? (
          <InlineVideo key={address} src={address} articleTitle={title} />
        ) : (
          <ScalableImage key={address} src={address} />
        )
      }
    >
      {text}
    </MarkdownView>
  )
}

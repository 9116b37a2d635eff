import {SubmitButton} from '@/components/controls/SubmitButton'
import {isCallToAction, useFollowLink} from '@/components/markdown/follow-link'
import {MarkdownView} from '@/components/markdown/MarkdownView'
import type {BubbleProps} from '../bubble-props'
import {useBubbleColours} from '../bubble-style'

/** What was written, with links that do no more than their author may make them do. */
export function MessageText({message, safeMode, reply, ...side}: BubbleProps) {
  const {color, linkColor} = useBubbleColours(side)
  const followLink = useFollowLink({safeMode, reply, enableExternalLinkCopy: true})

  return (
    <MarkdownView
      textColor={color}
      linkColor={linkColor}
      onLinkPress={followLink}
      renderButton={(link, title) =>
        isCallToAction(link) &&
        !safeMode && (
          <SubmitButton
            title={title}
            light={side.isFirstPerson}
            inMarkdown
            onSubmit={() => followLink(link)}
          />
        )
      }
    >
      {message.text ?? ''}
    </MarkdownView>
  )
}

import {SubmitButton} from '@/components/controls/SubmitButton'
import {isCallToAction, type LinkOptions, useFollowLink} from './follow-link'
import type {MarkdownLinks} from './MarkdownLines'

interface Options extends LinkOptions {
  /** The text stands on the ground of one's own messages. */
  light?: boolean
}

/** Lets the links of a `MarkdownView` do what they are made for, and makes buttons of the calls to action. */
export const useMarkdownLinks = ({light, ...options}: Options = {}): MarkdownLinks => {
  const onLinkPress = useFollowLink(options)
  return {
    onLinkPress,
    renderLink: (link, title) =>
      isCallToAction(link) &&
      !options.safeMode && (
        <SubmitButton title={title} light={light} inMarkdown onSubmit={() => onLinkPress(link)} />
      ),
  }
}

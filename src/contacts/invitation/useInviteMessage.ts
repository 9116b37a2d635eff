/*
 * Handles the editing of an invitation's text and the step to its preview. The text and the page
 * made from it live in the caller's form, read through `words` and changed through `write`. Going
 * on makes a page from the current text, stores its address with the phone number, and opens the
 * preview with that same address.
 */
import {trackRepresentativeEditInvitationMessage} from '@/backend/analytics/trackers'
import type {InvitationPage} from '@/backend/meetings/appointment'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR} from '@/core/settings/system-message-keys'
import {REPRESENTATIVES_INVITE_CONTACT_PREVIEW} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {useOrganizationTranslateSuffix, useTranslateSuffix} from './translate-suffix'

/** What a form holds of the invitation that it sends. */
export interface Invitation {
  /**
   * Undefined means never edited, and the default text is shown instead. An empty string counts as
   * edited: it stays empty and disables the next step.
   */
  message?: string
  page?: InvitationPage
}

export interface InviteMessageProps<Words extends Invitation> {
  navigation: Navigation
  variant: 'chat' | 'appointment'
  form: {words: Words; write: (words: Words) => void}
  /** Of the one person invited. */
  phoneNumber: string
  /** Gives its address. */
  makePage: (message: string) => Promise<string>
}

export const useInviteMessage = <Words extends Invitation>({
  navigation,
  variant,
  form: {words, write},
  phoneNumber,
  makePage,
}: InviteMessageProps<Words>) => {
  const translate = useTranslateSuffix({suffix: variant})
  const organizationTranslate = useOrganizationTranslateSuffix({suffix: variant})
  const [isLoading, run] = useBusy()
  const attempt = useAttempt()
  const isHere = useIsHere()

  // The patient reads it, so it is in the workspace's language as soon as that is there.
  const message =
    words.message ?? (organizationTranslate ?? translate)('SCREEN_CUSTOM_INVITE_MESSAGE_TEXT')

  const openPreview = () =>
    attempt(SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR, async () => {
      const url = await makePage(message)
      // Making the page takes a while. Whoever has left by then isn't pulled to the preview, and
      // the form stays unchanged.
      if (!isHere()) return
      write({...words, page: {url, phoneNumber}})
      navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_PREVIEW, {url, variant})
      // Compares with undefined, so that going on with the default text doesn't count as an edit.
      if (words.message !== undefined) trackRepresentativeEditInvitationMessage()
    })

  return {
    translate,
    phoneNumber,
    message,
    loading: isLoading,
    enableNext: !isLoading && message !== '',
    // The page was made from the earlier text, so it is dropped with each change and made anew on
    // the next step.
    handleMessageChange: (text: string) => write({...words, message: text, page: undefined}),
    handleNextClick: () => run(openPreview),
  }
}

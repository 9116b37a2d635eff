/*
 * Builds the WhatsApp URL that invites people to a meeting, and opens it. The guests decide on
 * link and phone number first, then the text is put together, and last the platform decides on the
 * form of the URL.
 */
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {trackSharedWhatsappMeeting} from '@/backend/analytics/trackers'
import {openURLAsPopup} from '@/core/device/open-as-popup'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {WHATSAPP_CHAT_HOST, WHATSAPP_WEB_HOST} from '@/core/settings/product-settings'
import {toQueryParameters} from '@/core/text/to-query-parameters'
import type {Translate} from '@/core/translate'

const isDesktop = isWeb && !isMobileWeb

/** Opens a chat with the text in it, with whom the person chooses where no number is given. */
export const whatsAppMessageUrl = (text: string, phone?: string) =>
  isDesktop
    ? `https://${WHATSAPP_WEB_HOST}/send/?${toQueryParameters({...(phone && {phone}), text})}`
    : `https://${WHATSAPP_CHAT_HOST}/${phone ? `${phone}/` : ''}?${toQueryParameters({text})}`

/** A single guest gets their own link in their own chat. */
const recipientOf = ({link = '', guests = []}: Pick<Meeting, 'link' | 'guests'>) => {
  const [guest] = guests
  // No guest and several guests are treated alike: the common link without a number, as a personal
  // link would suit only one of them.
  if (!guest || guests.length > 1) return {link}
  const {personalLink, phoneNumber} = guest
  return {link: personalLink ? `${link}/${personalLink}` : link, phoneNumber}
}

export const whatsAppInvitation = (
  meeting: Pick<Meeting, 'link' | 'guests'>,
  isInstantCall: boolean,
  translate: Translate,
) => {
  const {link, phoneNumber} = recipientOf(meeting)
  // For an instant call the text is the announcement, a line break and the link; otherwise it is
  // the link alone.
  const lead = isInstantCall ? `${translate('MEETING_SHARE_WHATSAPP_INSTANT_CALL')} \n ` : ''
  return whatsAppMessageUrl(lead + link, phoneNumber)
}

export const shareMeetingOnWhatsApp = (
  meeting: Meeting,
  isInstantCall: boolean,
  source: 'button' | 'modal',
  translate: Translate,
) => {
  trackSharedWhatsappMeeting(source)
  openURLAsPopup(whatsAppInvitation(meeting, isInstantCall, translate))
}

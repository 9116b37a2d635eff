import {meetingHostname} from '@/core/settings/environment'

const id = '[a-z]{4}-[a-z]{4}-[a-z]{4}'

const linkWithId = () =>
  new RegExp(`${meetingHostname().replaceAll('.', '\\.')}/(${id})(?:/(\\w+))?\\b`)

/** The meeting that a text is about: by its bare id, or by a link to it anywhere in the text. */
export const extractMeetingIdFromText = (text: string) => {
  if (new RegExp(`^${id}$`).test(text)) return {meetingId: text, hitType: 'bareId' as const}
  const [link, meetingId, personalInvitationId] = linkWithId().exec(text) ?? []
  if (!link || !meetingId) return
  return {meetingId, personalInvitationId, hitType: 'meetingLink' as const}
}

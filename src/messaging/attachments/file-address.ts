import {apiEndpoint} from '@/core/settings/environment'
import {toServedPath} from '@/core/text/served-path'
import {toQueryParameters} from '@/core/text/to-query-parameters'
import type {MessageAttachment} from '@/state/records/message'

/** Half of a character that takes two, which can't be encoded. */
const loneHalf = /\p{Surrogate}/gu

/** The sender has chosen the name, so it must not change where the address leads. */
const toPathSegment = ({encodedName, name = ''}: MessageAttachment) => {
  const segment = encodedName ?? encodeURIComponent(name.replace(loneHalf, '_'))
  const leadsElsewhere = /^(\.|%2e){0,2}$/i.test(segment)
  return leadsElsewhere ? 'file' : segment
}

/** Where a browser opens a file by itself, with a short-lived token in place of the app's headers. */
export const toFileAddress = (attachment: MessageAttachment, authorId: string, token: string) =>
  `${apiEndpoint()}${toServedPath(attachment.attachmentLink)}${toPathSegment(attachment)}?${toQueryParameters({token, userId: authorId})}`

/** Signs that turn the direction of a text can make "gpj.exe" of "exe.jpg". */
const deceiving = /[\p{Cc}\u200e\u200f\u202a-\u202e\u2066-\u2069]/gu

/** The name as it is shown. */
export const toShownName = ({name = ''}: MessageAttachment) => name.replace(deceiving, '')

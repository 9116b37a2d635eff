import {isMobileWeb, isWeb} from '@/core/device/platform'

/** What a row shows of a note. */
export const truncateContent = (text = '', maxLength = 140, maxLines = 4) => {
  const lines = text.split('\n').slice(0, maxLines).join('\n')
  return lines.length > maxLength ? `${lines.slice(0, maxLength)}...` : lines
}

/** Phones have room for the initial only. */
export const truncateCreatorName = (
  {firstName = '', lastName = ''}: {firstName?: string; lastName?: string} = {},
  isRoomy = isWeb && !isMobileWeb,
) => {
  const [initial] = lastName
  const last = isRoomy || !initial ? lastName : `${initial}.`
  return `${firstName} ${last}`.trim()
}

import {isMobileWeb, isWeb} from '@/core/device/platform'

/** What a row shows of a note. Dots tell that it goes on: nobody may take half of it for the whole. */
export const truncateContent = (content = '', maxLength = 140, maxLines = 4) => {
  const text = content.trimEnd()
  const beginning = text.split('\n').slice(0, maxLines).join('\n').slice(0, maxLength)
  return beginning === text ? text : `${beginning}...`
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

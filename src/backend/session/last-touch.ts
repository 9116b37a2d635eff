import {ignoreError} from '@/core/async/do-nothing'
import {isWeb} from '@/core/device/platform'
import {createStorageEntry} from '@/core/device/storage-entry'

/** Four hours. */
const longestPause = 14_400_000

// Kept on the device for each login, as it may be open in several tabs, or in none for a while.
const entryOf = (loginId: string) => createStorageEntry<{time: number}>(`DV_LAST_TOUCH_${loginId}`)
/** For a device that can't store anything. */
let lastHere = 0

/** Somebody who is let in is there. */
export const noteTouch = async (loginId: string) => {
  lastHere = Date.now()
  await entryOf(loginId).set({time: lastHere}).catch(ignoreError)
}

export const forgetTouch = (loginId: string) => entryOf(loginId).remove()

/** Whether nobody has touched the app for so long that somebody else may be there now. Phones lock themselves. */
export const isLeft = async (loginId: string) => {
  if (!isWeb) return false
  const {time = lastHere} = (await entryOf(loginId).get()) ?? {}
  return Date.now() - time >= longestPause
}

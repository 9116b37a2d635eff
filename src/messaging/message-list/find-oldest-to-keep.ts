import {
  INVISIBLE_MESSAGES_TO_KEEP_ABOVE,
  UNLOAD_MESSAGES_THRESHOLD,
} from '@/core/settings/constants'

interface Visibility {
  changed: {index: number}[]
  viewableItems: {index: number}[]
}

/**
 * Once an older message has left the view, those far above it are no longer needed. Gives the index of the oldest that
 * stays; the oldest message has index 0.
 */
export const findOldestToKeep = ({changed, viewableItems}: Visibility) => {
  const oldestVisible = Math.min(...viewableItems.map(({index}) => index))
  const hasOlderLeft = changed.some(({index}) => index < oldestVisible)
  return Number.isFinite(oldestVisible) && hasOlderLeft && oldestVisible > UNLOAD_MESSAGES_THRESHOLD
    ? oldestVisible - INVISIBLE_MESSAGES_TO_KEEP_ABOVE
    : undefined
}

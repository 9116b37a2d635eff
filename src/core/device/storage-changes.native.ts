import {noOps} from '@/core/async/do-nothing'

interface Change {
  key: string | null
  oldValue: string | null
  newValue: string | null
}

/** A phone's app has no other tabs. */
export const onStorageChange = (_handler: (change: Change) => void) => noOps

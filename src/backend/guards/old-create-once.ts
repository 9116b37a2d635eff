import {isRefused} from '@/api-clients/refusal'
import {sha256} from '@/backend/analytics/sha256'
import {draftPlace} from '@/state/old-drafts'

/** The clocks of device and server may differ by so much. */
const tolerance = 600_000
/** Whoever writes the same much later wants it once more. */
const patience = 12 * 3_600_000

interface Creation<Made> {
  /** All that makes two tries the same: what is made, for whom, in which words. */
  content: unknown
  /** Finds on the server what an earlier try has made: by the server's clock after `since`, by this device's after `firstTry`. */
  find: (times: {since: Date; firstTry: Date}) => Promise<Made | undefined>
  create: () => Promise<Made>
  /** What else belongs to it. Without this, too, it isn't done. */
  complete?: (made: Made) => Promise<unknown>
}

/**
 * Makes something on a server that takes each call for a new wish. A try that failed may have lost its answer only, also
 * by a reload, so the next one looks first: nobody may be told twice to take one tablet.
 */
export const createOnceOld = async <Made>({content, find, create, complete}: Creation<Made>) => {
  // Its fingerprint is enough to know it again: nobody's name or number needs to stay on the device for that.
  const about = sha256(JSON.stringify(content))
  const doubt = draftPlace<number>({what: 'unanswered', about})
  const began = doubt.read() ?? 0
  const isRepeated = Date.now() - began < patience
  if (!isRepeated) doubt.keep(Date.now())
  const times = {since: new Date(began - tolerance), firstTry: new Date(began)}
  const createAnew = () =>
    create().catch(error => {
      if (isRefused(error)) doubt.keep()
      throw error
    })
  const made = (isRepeated && (await find(times))) || (await createAnew())
  await complete?.(made)
  doubt.keep()
  return made
}

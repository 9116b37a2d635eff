import type {Ref} from 'react'

export interface RecaptchaProps {
  siteKey: string
  /** The site key counts for the pages of this host only: that of the web app, unless it says so. */
  host?: string
  /** Receives the function that runs the check. It resolves with the proof that the servers ask for. */
  showRef: Ref<() => Promise<string>>
}

/** Some people need a while for the pictures that they may be asked about. */
export const TIME_FOR_CHECK = 120_000

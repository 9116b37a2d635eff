import {useCallback, useRef} from 'react'
import {useStore} from 'react-redux'

import {ChangedMeanwhile} from '@/backend/guards/create-once'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {logger} from '@/core/logger'
import {formatToFullName} from '@/core/text/person-names'
import {getTranslate, type TextKey} from '@/core/translate'
import type {ScreenName} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectContacts} from '@/state/contacts'
import {selectOrganizationUuid, selectRoleIndependentUserUuid} from '@/state/login-state'
import type {AppStore} from '@/state/store/store-access'
import {type Facts, hideSystemMessage} from '@/state/system-message'
import {changedBanner} from './Banners'
import {tellFailure} from './tell-failure'

interface About {
  /** The patient whom it concerns. */
  individualId?: string
  /** What is done, where the banner's text doesn't say it. */
  title?: TextKey
  /** The screens that follow, from which it may be done, too. */
  steps?: ScreenName[]
  /** Whether what is done next is something else, and no other try: the last failure is then told to its end. */
  isOneOfMany?: boolean
}

/**
 * Does what somebody has asked for, and tells a failure: by its banner, or by a dialog when the screen is gone by then.
 * The banner of the last time goes at once. Gives what the action gave, and nothing after a failure.
 */
export const useAttempt = ({individualId, title, steps, isOneOfMany}: About = {}) => {
  const store = useStore() as AppStore
  const isHere = useIsHere(steps)
  const tries = useRef(0)

  return useCallback(
    async <T>(failureKey: string, action: () => Promise<T>, facts?: Facts) => {
      const {dispatch, getState} = store
      const userId = selectRoleIndependentUserUuid(getState())
      const organizationId = selectOrganizationUuid(getState())
      const patient = selectContacts(getState()).find(({id}) => id === individualId)
      tries.current += 1
      if (!isOneOfMany) dispatch(hideSystemMessage(failureKey))
      try {
        return await action()
      } catch (error) {
        logger.info(`${failureKey}: ${error}`)
        if (isViolatedInvariantError(error)) return
        const key = error instanceof ChangedMeanwhile ? changedBanner.messageKey : failureKey
        const about = [
          title && getTranslate()(title),
          patient && formatToFullName(patient.firstName, patient.lastName, patient.phoneNumber),
        ]
        const triesUntilNow = tries.current
        tellFailure(store, {
          ...{failureKey: key, facts, userId, organizationId},
          title: about.filter(Boolean).join(' · '),
          isHere: isHere(),
          hasTriedAgain: () => tries.current > triesUntilNow,
        })
      }
    },
    [store, individualId, title, isOneOfMany, isHere],
  )
}

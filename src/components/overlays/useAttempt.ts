import {useCallback} from 'react'
import {useStore} from 'react-redux'

import {ChangedMeanwhile} from '@/backend/guards/create-once'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {logger} from '@/core/logger'
import {formatToFullName} from '@/core/text/person-names'
import {getTranslate, type TextKey} from '@/core/translate'
import type {ScreenName} from '@/navigation/types'
import {useIsHere, useIsInFront} from '@/navigation/useIsHere'
import {selectContacts} from '@/state/contacts'
import {endFailures} from '@/state/late-failures'
import {selectOrganizationUuid, selectRoleIndependentUserUuid} from '@/state/login-state'
import type {AppStore} from '@/state/store/store-access'
import {type Facts, hideSystemMessage} from '@/state/system-message'
import {changedBanner} from './Banners'
import {KnownFailure, tellFailure} from './tell-failure'

interface About {
  /** The patient whom it concerns. */
  individualId?: string
  /** What is done, where the banner's text doesn't say it. */
  title?: TextKey
  /** What it is called, where a patient has several. */
  name?: string
  /** The screens that follow, from which it may be done, too. */
  steps?: ScreenName[]
  /** Whether what is done next is something else, and no other try: the last failure is then told to its end. */
  isOneOfMany?: boolean
  /**
   * Which one it is done to, where a patient or the workspace has several: another try at the same ends a failure that
   * nobody has seen.
   */
  thing?: string
}

/**
 * Does what somebody has asked for, and tells a failure: by its banner, or by a dialog when the screen is gone by then.
 * The banner of the last time goes at once. Gives what the action gave, and nothing after a failure.
 */
export const useAttempt = ({
  individualId,
  title,
  name,
  steps,
  isOneOfMany,
  thing = individualId,
}: About = {}) => {
  const store = useStore() as AppStore
  const isHere = useIsHere(steps)
  const isInFront = useIsInFront(steps)

  return useCallback(
    async <T>(failureKey: string, action: () => Promise<T>, facts?: Facts, itsThing = thing) => {
      const {dispatch, getState} = store
      const userId = selectRoleIndependentUserUuid(getState())
      const organizationId = selectOrganizationUuid(getState())
      const patient = selectContacts(getState()).find(({id}) => id === individualId)
      const about = [failureKey, userId, organizationId, itsThing].join()
      if (!isOneOfMany) dispatch(hideSystemMessage(failureKey))
      endFailures(about)
      try {
        return await action()
      } catch (error) {
        logger.info(`${failureKey}: ${error}`)
        if (isViolatedInvariantError(error)) return
        const isChanged = error instanceof ChangedMeanwhile
        const knownKey = error instanceof KnownFailure ? error.failureKey : failureKey
        const failure = {
          ...{about, thing: itsThing, userId, organizationId, facts},
          title: [
            title && getTranslate()(title),
            name,
            patient && formatToFullName(patient.firstName, patient.lastName, patient.phoneNumber),
          ],
          failureKey: isChanged ? changedBanner.messageKey : knownKey,
        }
        tellFailure(store, failure, isHere(), isInFront)
      }
    },
    [store, individualId, title, name, isOneOfMany, thing, isHere, isInFront],
  )
}

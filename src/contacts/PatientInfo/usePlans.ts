/*
 * Loads one patient's care plans and scheduled messages and offers the actions on them. The two
 * fetches run side by side and are given the store's dispatch, while the lists are read back
 * through selectors, so local state holds only how the loading went. Removing a plan passes
 * through three layers: a consent question, then the caller's busy wrapper, then an attempt that
 * carries the error key and the plan's name.
 */
import {useCallback, useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {CarePlan} from '@/api-clients/scheduling'
import {fetchCarePlans, removeCarePlan} from '@/backend/care/care-plans'
import {fetchScheduledMessages} from '@/backend/care/scheduled-messages'
import type {Individual} from '@/backend/contacts/individuals'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import type {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR,
  SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectCarePlans} from '@/state/care-plans'
import {selectScheduledMessages} from '@/state/scheduled-messages'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export interface Props {
  patient: Individual
  fullName: string
  navigation: Navigation
  /** Covers the screen meanwhile. */
  run: ReturnType<typeof useBusy>[1]
}

export const usePlans = ({patient, fullName, navigation, run}: Props) => {
  const {organizationId, individualId} = patient
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const attempt = useAttempt({individualId})
  const isHere = useIsHere()
  const {data: carePlans} = useSelector(selectCarePlans)
  const {messageList: messages} = useSelector(selectScheduledMessages)
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading')

  // Waits for both fetches to settle, so one failure doesn't cut the other short. A single
  // rejection out of two gives 'failed'. The state isn't put back to 'loading' on a further call:
  // after a failure, hasFailed stays true until the new outcome is known.
  const load = useCallback(async () => {
    const ids = {organizationId, individualId}
    const loads = [fetchCarePlans(dispatch, ids), fetchScheduledMessages(dispatch, ids)]
    const outcomes = await Promise.allSettled(loads)
    setState(outcomes.every(({status}) => status === 'fulfilled') ? 'loaded' : 'failed')
  }, [dispatch, organizationId, individualId])
  // The identity of load changes with the organization or the individual, so another patient in
  // the same screen starts a new fetch.
  useEffect(() => {
    load()
  }, [load])

  const remove = (id: string, name: string) => {
    const removing = async () => {
      await removeCarePlan(dispatch, id)
      // Reached only when the removal went through, since a rejection leaves the function at the
      // await. When isHere() is false by then, the message is left out but the removal stands.
      if (isHere()) dispatch(showSystemMessage(SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS, {name}))
    }
    return attempt(
      SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR,
      removing,
      {name},
      `${individualId} ${name}`,
    )
  }

  return {
    carePlans,
    messages,
    hasLoaded: state === 'loaded',
    hasFailed: state === 'failed',
    load,
    onEditScheduledMessage: (scheduleId: string) =>
      navigation.navigate(REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS, {scheduleId}),
    onRemoveCarePlan({id, title}: CarePlan) {
      // An empty title falls back to the general words too, which ?? would not do.
      const name = title || translate('GENERIC_CARE_PLAN')
      const names = {carePlan: name, contact: fullName}
      askConsent({
        title: translate('CARE_PLAN_CONSENT_REMOVE_TITLE', {name}),
        message: translate('CARE_PLAN_CONSENT_REMOVE_MESSAGE_ALERT', names),
        confirmText: translate('GENERIC_DELETE'),
        isDestructive: true,
        onConfirm: () => run(() => remove(id, name)),
      })
    },
  }
}

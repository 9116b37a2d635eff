import {useCallback, useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {fetchCarePlans} from '@/backend/care/care-plans'
import {fetchScheduledMessages} from '@/backend/care/scheduled-messages'
import type {Individual} from '@/backend/contacts/individuals'
import {selectCarePlans} from '@/state/care-plans'
import {selectScheduledMessages} from '@/state/scheduled-messages'
import type {Dispatch} from '@/state/store/store-access'

/** What the patient will be sent: care plans that run, and scheduled messages. */
export const usePlans = ({organizationId, individualId}: Individual) => {
  const dispatch = useDispatch<Dispatch>()
  const {data: carePlans} = useSelector(selectCarePlans)
  const {messageList: messages} = useSelector(selectScheduledMessages)
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading')

  const load = useCallback(async () => {
    const patient = {organizationId, individualId}
    const loads = [fetchCarePlans(dispatch, patient), fetchScheduledMessages(dispatch, patient)]
    const outcomes = await Promise.allSettled(loads)
    setState(outcomes.every(({status}) => status === 'fulfilled') ? 'loaded' : 'failed')
  }, [dispatch, organizationId, individualId])
  useEffect(() => {
    load()
  }, [load])

  return {carePlans, messages, hasLoaded: state === 'loaded', hasFailed: state === 'failed', load}
}

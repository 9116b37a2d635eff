/*
 * Offers the representatives from the store along with how their loading went. Only the outcome of
 * the fetch is kept here.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {fetchRepresentatives} from '@/backend/contacts/representatives'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectRepresentatives} from '@/state/representatives'
import type {Dispatch} from '@/state/store/store-access'

/** The workspace's colleagues, loaded anew whenever the screen comes to the front: one may just have joined. */
export const useRepresentatives = () => {
  const dispatch = useDispatch<Dispatch>()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const representatives = useSelector(selectRepresentatives)
  // Never returns to 'loading', so a later load leaves `isLoading` false while it runs.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading')

  // Changes with the organization, which makes the focus effect below load again.
  const load = useCallback(
    () =>
      fetchRepresentatives(dispatch, organizationId).then(
        () => setState('loaded'),
        () => setState('failed'),
      ),
    [dispatch, organizationId],
  )
  useFocusEffect(
    useCallback(() => {
      // The promise isn't returned, because `useFocusEffect` expects a cleanup function or
      // nothing.
      load()
    }, [load]),
  )

  return {
    representatives,
    isLoading: state === 'loading',
    hasFailed: state === 'failed',
    load,
  }
}

import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useState} from 'react'
import {AppState} from 'react-native'
import {useDispatch} from 'react-redux'

import {refreshContactsAndChatGroups} from '@/backend/contacts-and-chat-groups'
import {messagingService} from '@/backend/push/messaging-service'
import {POLLING_INTERVAL_FALLBACK_CONTACT_LIST} from '@/core/constants'
import {ignoreError} from '@/core/do-nothing'
import {logger} from '@/core/logger'
import {useInterval} from '@/core/use-interval'
import type {Dispatch} from '@/state/store-access'

/** Loads the lists anew whenever somebody comes back to them, and regularly where no push messages do it. */
export const useContactsRefresh = () => {
  const dispatch = useDispatch<Dispatch>()
  const [isPolling, setPolling] = useState(false)

  const refreshContacts = useCallback(async () => {
    const loadAnew = {chatGroups: false, contacts: false, requesters: false}
    await refreshContactsAndChatGroups(dispatch, loadAnew).catch(ignoreError)
  }, [dispatch])

  useFocusEffect(
    useCallback(() => {
      refreshContacts()
    }, [refreshContacts]),
  )

  useEffect(() => {
    const choosePolling = async () => {
      // Nobody knows after a failure, and old counts are worse than a few calls too many.
      const isAuthorized = await messagingService.isAuthorized().catch(() => false)
      if (isAuthorized) return
      logger.info('Using polling fallback to refresh contact list')
      setPolling(true)
    }
    choosePolling()
  }, [])

  useEffect(() => {
    if (isPolling) return
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') refreshContacts()
    })
    return () => subscription.remove()
  }, [isPolling, refreshContacts])

  const poll = () => {
    if (isPolling) refreshContacts()
  }
  useInterval(poll, POLLING_INTERVAL_FALLBACK_CONTACT_LIST, [isPolling], false)

  return refreshContacts
}

import {createContext, useContext, useEffect} from 'react'
import {useSelector, useStore} from 'react-redux'

import {broadcastMessage} from '@/backend/messaging/broadcast'
import {type Banner, errorBanner} from '@/components/overlays/Banners'
import {useForm} from '@/components/useForm'
import {assert, assertNonNull} from '@/core/assert'
import {
  SYSTEM_MESSAGE_BROADCAST_ERROR,
  SYSTEM_MESSAGE_BROADCAST_SUCCESS,
} from '@/core/settings/system-message-keys'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {openTab} from '@/navigation/open-tab'
import {REPRESENTATIVES_PATIENTS} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectArticles} from '@/state/articles'
import {broadcastInitialize, selectBroadcast} from '@/state/broadcast'
import {selectContacts} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/** On both screens: whoever has sent it may have gone back to the first. */
export const failureBanner: Banner = {
  ...errorBanner(SYSTEM_MESSAGE_BROADCAST_ERROR, 'SYSTEM_MESSAGE_BROADCAST_ERROR'),
  stays: true,
}

/** Holds the text that the second of its screens writes, and sends it to those who are chosen on the first. */
export const useBroadcastForm = (navigation: Navigation) => {
  const {dispatch, getState} = useStore() as AppStore
  const organizationId = useSelector(selectOrganizationUuid)

  const {words, write, isBusy, submit} = useForm({
    what: 'broadcast',
    initial: '',
    // It is for nobody in particular, so the next one would begin with it.
    endsWhenLeft: true,
    failureKey: SYSTEM_MESSAGE_BROADCAST_ERROR,
    async send(written, wish) {
      const {recipientsMap} = selectBroadcast(getState())
      // One who was deleted meanwhile must not hold up the message to all others.
      const individuals = selectContacts(getState())
        .map(({id}) => id)
        .filter(id => recipientsMap.has(id))
      assert(individuals.length > 0, 'The patients are not loaded')
      const text = webAndArticleLinksToMarkdown(written, selectArticles(getState()))
      await broadcastMessage(
        {organizationId: assertNonNull(organizationId), individuals, text},
        wish,
      )
      return individuals.length
    },
    onDone(count) {
      openTab(navigation, REPRESENTATIVES_PATIENTS)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_BROADCAST_SUCCESS, {count}))
    },
  })

  // Nobody is chosen yet, whatever has become of the last one.
  useEffect(() => {
    dispatch(broadcastInitialize())
  }, [dispatch])

  return {text: words, write, isBusy, submit}
}

export const Broadcast = createContext<ReturnType<typeof useBroadcastForm> | undefined>(undefined)
export const useBroadcast = () => assertNonNull(useContext(Broadcast))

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
import {broadcastSetRecipientsMap, broadcastTextChange, selectBroadcast} from '@/state/broadcast'
import {contactsToMap} from '@/state/contact-map'
import {selectContacts} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/** On both screens: whoever has sent it may have gone back to the first. */
export const failureBanner: Banner = {
  ...errorBanner(SYSTEM_MESSAGE_BROADCAST_ERROR, 'SYSTEM_MESSAGE_BROADCAST_ERROR'),
  stays: true,
}

/** What is written, and to whom, by their ids. */
const nothing = {text: '', recipients: [] as string[]}

/** Keeps the broadcast that both of its screens write into the store, and sends it. */
export const useBroadcastForm = (navigation: Navigation) => {
  const {dispatch, getState} = useStore() as AppStore
  const {text, recipientsMap} = useSelector(selectBroadcast)
  const organizationId = useSelector(selectOrganizationUuid)

  /** One who was deleted meanwhile must not hold up the message to all others. */
  const findPatients = (ids: string[]) =>
    selectContacts(getState()).filter(({id}) => ids.includes(id))

  const {words, write, isBusy, submit} = useForm({
    what: 'broadcast',
    initial: nothing,
    failureKey: SYSTEM_MESSAGE_BROADCAST_ERROR,
    async send(broadcast, wish) {
      const individuals = findPatients(broadcast.recipients).map(({id}) => id)
      assert(individuals.length > 0, 'The patients are not loaded')
      const markdown = webAndArticleLinksToMarkdown(broadcast.text, selectArticles(getState()))
      const message = {organizationId: assertNonNull(organizationId), individuals, text: markdown}
      await broadcastMessage(message, wish)
      return individuals.length
    },
    onDone(count) {
      openTab(navigation, REPRESENTATIVES_PATIENTS)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_BROADCAST_SUCCESS, {count}))
    },
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it opens: what a PIN lock has interrupted
  useEffect(() => {
    dispatch(broadcastSetRecipientsMap(contactsToMap(findPatients(words.recipients))))
    dispatch(broadcastTextChange(words.text))
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each change
  useEffect(() => {
    if (text || recipientsMap.size) write({text, recipients: [...recipientsMap.keys()]})
  }, [text, recipientsMap])

  return {isBusy, submit}
}

export const Broadcast = createContext<ReturnType<typeof useBroadcastForm> | undefined>(undefined)
export const useBroadcast = () => assertNonNull(useContext(Broadcast))

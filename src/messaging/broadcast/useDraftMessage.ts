import {useEffect} from 'react'
import {useSelector, useStore} from 'react-redux'

import {onlyHere} from '@/backend/guards/only-here'
import {broadcastMessage} from '@/backend/messaging/broadcast'
import {useOldDraft} from '@/components/useOldDraft'
import {
  SYSTEM_MESSAGE_BROADCAST_ERROR,
  SYSTEM_MESSAGE_BROADCAST_SUCCESS,
} from '@/core/settings/system-message-keys'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {nameToTitleCase} from '@/core/text/person-names'
import {selectArticles} from '@/state/articles'
import {broadcastTextChange, selectBroadcast} from '@/state/broadcast'
import {selectContacts} from '@/state/contacts'
import type {Place} from '@/state/old-drafts'
import type {AppStore} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

const namesShown = 10

export const broadcastPlace: Place = {what: 'broadcast'}

export const useDraftMessage = () => {
  const {dispatch, getState} = useStore() as AppStore
  const {text, recipientsMap, loading} = useSelector(selectBroadcast)
  const [kept, keep, forget] = useOldDraft(broadcastPlace, '')
  // Each broadcast begins without a text, also the one after a PIN lock that has taken the last one away unasked.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    if (!text && kept) dispatch(broadcastTextChange(kept))
  }, [])

  const send = async () => {
    const draft = selectBroadcast(getState())
    if (!draft.text || draft.loading) return
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_BROADCAST_ERROR))
    const dispatchHere = onlyHere(dispatch)
    const markdown = webAndArticleLinksToMarkdown(draft.text, selectArticles(getState()))
    // One who was deleted meanwhile must not hold up the message to all others.
    const patients = new Set(selectContacts(getState()).map(({id}) => id))
    const recipients = [...draft.recipientsMap.keys()].filter(id => patients.has(id))
    try {
      await broadcastMessage(dispatch, recipients, markdown)
      // Also behind a PIN lock: what has arrived must not be offered again.
      forget()
      dispatchHere(showSystemMessage(SYSTEM_MESSAGE_BROADCAST_SUCCESS, {count: recipients.length}))
    } catch {
      dispatchHere(showSystemMessage(SYSTEM_MESSAGE_BROADCAST_ERROR))
    }
  }

  return {
    text,
    loading,
    recipients: [...recipientsMap.values()]
      .slice(0, namesShown)
      .map(({firstName, lastName}) => nameToTitleCase(firstName, lastName))
      .join(', ')
      .replace(/ +/g, ' '),
    onChangeText(typed: string) {
      const next = typed.trim() ? typed : ''
      keep(next)
      dispatch(broadcastTextChange(next))
    },
    send,
  }
}

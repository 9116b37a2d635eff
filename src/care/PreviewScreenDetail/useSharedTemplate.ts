/*
 * Fetches the shared template that a message names by the id in its meta, on mount and again when
 * that id changes or the caller runs load. Template and failure are kept apart, so a failed reload
 * leaves the earlier template in place.
 */
import {useCallback, useEffect, useState} from 'react'
import {useSelector} from 'react-redux'
import type {SharedTemplatedMessage} from '@/api-clients/templates'
import {getSharedTemplate} from '@/backend/care/templates/message-templates'
import {selectCurrentContact} from '@/state/contacts'
import {selectIndividual} from '@/state/individual'
import type {Message} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'

export const useSharedTemplate = (message?: Message) => {
  const individual = useSelector(selectIndividual)
  // The patient of the conversation beneath, whoever is current later.
  const [contact] = useState(useSelector(selectCurrentContact))
  const patient = sessionHolder.isRepresentative() ? (contact ?? undefined) : individual
  const id = message?.meta?.sharedTemplatedMessageId
  const [template, setTemplate] = useState<SharedTemplatedMessage>()
  // Without an id the server would give all there are.
  const [hasFailed, setFailed] = useState(!id)

  const load = useCallback(async () => {
    if (!id) return
    try {
      // The flag falls after the answer is in, not before, so the alert stays up while a retry
      // runs.
      setTemplate(await getSharedTemplate(id))
      setFailed(false)
    } catch {
      setFailed(true)
    }
  }, [id])
  useEffect(() => {
    load()
  }, [load])

  // Without an id there is nothing to try again, and the missing load tells the screen so.
  return {template, patient, hasFailed, load: id ? load : undefined}
}

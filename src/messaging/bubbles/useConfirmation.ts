import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {onlyHere} from '@/backend/guards/only-here'
import {confirmMessage, requireConfirmation} from '@/backend/messaging/chat-messages'
import {individualChat} from '@/backend/messaging/chats'
import {sendMessage} from '@/backend/messaging/send-message'
import {useDraft} from '@/components/useDraft'
import {untilSettled} from '@/core/async/until-settled'
import {selectIndividual} from '@/state/individual'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectMessages} from '@/state/messages'
import type {Message} from '@/state/records/message'
import type {RootState} from '@/state/store/root-reducer'
import {currentState, type Dispatch} from '@/state/store/store-access'

/** Lets the signed-in patient confirm a message: the clinic finds it confirmed, and gets a message that says so. */
export const useConfirmation = (message: Message) => {
  const dispatch = useDispatch<Dispatch>()
  const organizationId = useSelector(selectOrganizationUuid)
  const {id = '', firstName = '', lastName = ''} = useSelector(selectIndividual)
  const [press, setPress] = useState<'confirming' | 'failed'>()
  const {text = '', createdAt, createdBy, meta} = message
  /** For as long as nobody has heard what came of it, also after a reload. */
  const [pressedAt, setPressedAt] = useDraft({what: 'confirmation', about: message.id}, 0)
  // The bubble forgets a press when it is scrolled away, but the patient's own message about it stays.
  const isAnnounced = (state: RootState) =>
    selectMessages(state).data.some(other => other.meta?.originalCreatedAt === createdAt)
  const hasConfirmed = useSelector(isAnnounced)

  const finish = async (reachServer: typeof requireConfirmation) => {
    if (!organizationId || !id) return
    const self = {organizationId, individualId: id}
    // The clinic's message must not show in another clinic's conversation, nor to whoever signs in next.
    const dispatchHere = onlyHere(dispatch)
    setPress('confirming')
    try {
      await withLoggedInStateInvariant(reachServer(self, message))
    } catch {
      // Nothing has reached the clinic, so the button comes back.
      setPress('failed')
      return
    } finally {
      setPressedAt(0)
    }
    if (isAnnounced(currentState())) return
    const author = {id, type: 'individual', firstName, lastName} as const
    await sendMessage(dispatchHere, individualChat(self), author, text, {
      type: 'READ_RECEIPT_CONFIRMATION',
      meta: {
        readReceipt: 'confirmed',
        originalCreatedAt: createdAt,
        readReceiptConfirmedAt: new Date().toUTCString(),
        readReceiptIndividualFirstName: firstName,
        readReceiptIndividualLastName: lastName,
        readReceiptRepresentativeFirstName: createdBy.firstName,
        readReceiptRepresentativeLastName: createdBy.lastName,
      },
    })
  }

  const confirm = () => {
    setPressedAt(Date.now())
    return finish(confirmMessage)
  }

  // A closed page may have reached the server, but not told the clinic.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once the patient is known
  useEffect(() => {
    if (!pressedAt || press) return
    finish(async (...asked) => {
      await untilSettled(pressedAt)
      await requireConfirmation(...asked)
    })
  }, [id])

  return {
    isConfirmed: press === 'confirming' || hasConfirmed || meta?.readReceipt !== 'requested',
    hasFailed: press === 'failed',
    confirm,
  }
}

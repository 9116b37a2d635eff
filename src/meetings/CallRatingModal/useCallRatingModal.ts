/*
 * Keeps the rating, the checked answers and the typed words, and sends them once somebody submits.
 * The answers are put into English first, whatever language the screen has, and then joined with
 * the typed words. The modal is answered whether or not the request succeeds.
 */
import {useRef, useState} from 'react'

import {rateMeeting} from '@/backend/meetings/meetings'
import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {clientInfo} from '@/core/device/client-info'
import {logger} from '@/core/logger'
import {getFixedTranslate, type TextKey} from '@/core/translate'
import {composeFeedback, toggleAnswer} from './feedback'

export const useCallRatingModal = ({
  onResponse,
  params,
}: ActionModalProps<ActionModals['CallRating']>) => {
  const [rating, onRatingChange] = useState(0)
  const [checkedPredefinedAnswers, setAnswers] = useState<TextKey[]>([])
  const [freeFormAnswer, onFreeFormAnswerChange] = useState('')
  const [isSending, setSending] = useState(false)

  // Somebody may close the modal while the rating is sent; the answer must not be taken for the next one's.
  const newestOnResponse = useRef(onResponse)
  // Set at each render, so that onSubmit, which began in an earlier one, finds the current
  // callback after its awaits.
  newestOnResponse.current = onResponse

  const onSubmit = async () => {
    const {meetingId, participantId} = params
    setSending(true)
    try {
      const english = await getFixedTranslate('en')
      await rateMeeting({
        meetingId,
        participantId,
        meetingRatingRequest: {
          rating,
          feedback: composeFeedback(checkedPredefinedAnswers, freeFormAnswer, english),
          ...clientInfo,
        },
      })
    } catch (error) {
      // Nobody should have to rate a call twice.
      logger.info(`ignoring error in rateMeeting request: ${error}`)
    }
    // Stands after the catch, so a failed request closes the matter, too. isSending is not reset,
    // which keeps the button disabled to the end.
    newestOnResponse.current()
  }

  return {
    rating,
    checkedPredefinedAnswers,
    freeFormAnswer,
    isSending,
    onRatingChange,
    // Takes the answer first and the new state later, so each checkbox gets a handler of its own.
    onPredefinedAnswerChange: (answer: TextKey) => (checked: boolean) =>
      setAnswers(toggleAnswer(checkedPredefinedAnswers, answer, checked)),
    onFreeFormAnswerChange,
    onSubmit,
  }
}

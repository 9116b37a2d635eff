import {useEffect, useReducer} from 'react'
import {useDispatch} from 'react-redux'
import type {Individual} from '@/backend/contacts/individuals'
import {readUnsavedTags, saveTags} from '@/backend/contacts/save-tags'
import {useAttempt} from '@/components/overlays/useAttempt'
import {SYSTEM_MESSAGE_PATIENT_INFO_ERROR} from '@/core/settings/system-message-keys'
import type {Dispatch} from '@/state/store/store-access'

/** The patient's tags as this person has left them, whatever answers are still on their way. */
export const useTags = (patient: Individual, savedTags: string[] | undefined) => {
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt(patient.individualId)
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)

  const shown = readUnsavedTags(patient) ?? savedTags ?? []

  const onChangeTags = (tags: string[]) => {
    attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, () =>
      saveTags(dispatch, patient, {shown, tags}),
    ).then(drawAgain)
    drawAgain()
  }

  // A page that was closed meanwhile may have left some unsaved.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the patient is opened
  useEffect(() => {
    if (readUnsavedTags(patient)) onChangeTags(shown)
  }, [])

  return {tags: shown, onChangeTags}
}

import {useReducer} from 'react'
import {useDispatch} from 'react-redux'
import type {Individual} from '@/backend/contacts/individuals'
import {readUnsavedTags, saveTags} from '@/backend/contacts/save-tags'
import type {Dispatch} from '@/state/store/store-access'

/** The patient's tags as this person has left them, whatever answers are still on their way. */
export const useTags = (
  patient: Individual,
  savedTags: string[] | undefined,
  onFailure: (error: unknown) => void,
) => {
  const dispatch = useDispatch<Dispatch>()
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)

  const onChangeTags = (tags: string[]) => {
    saveTags(dispatch, patient, tags).catch(onFailure).finally(drawAgain)
    drawAgain()
  }

  return {tags: readUnsavedTags(patient) ?? savedTags, onChangeTags}
}

import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useRef, useState} from 'react'

import type {CaseNote} from '@/api-clients/organizations/OrganizationIndividualCaseNotesApi'
import {getCaseNotesByUser, watchOwnChanges} from '@/backend/care/case-notes'
import {askInOrder} from '@/backend/guards/answer-order'
import {
  REPRESENTATIVES_CASE_NOTES_NEW,
  REPRESENTATIVES_CASE_NOTES_PREVIEW,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useNotedPatient} from './useNotedPatient'

export const useCaseNotes = ({navigation}: ScreenProps) => {
  const {patient, name} = useNotedPatient()
  const [notes, setNotes] = useState<CaseNote[]>()
  const [hasFailed, setFailed] = useState(false)

  const load = useRef(async () => {
    if (!patient) return
    const isNewest = askInOrder()
    const found = await getCaseNotesByUser(patient).catch(() => undefined)
    if (!isNewest(`notes ${patient.individualId}`)) return
    if (found) setNotes(found)
    setFailed(!found)
  }).current

  // Colleagues write notes too, so the list is loaded anew whenever somebody comes back to it.
  useFocusEffect(
    useCallback(() => {
      load()
      return watchOwnChanges(load)
    }, [load]),
  )
  // Before somebody comes back from it to the list.
  useEffect(
    () =>
      watchOwnChanges(deletedId =>
        setNotes(notes => notes?.filter(({caseNoteId}) => caseNoteId !== deletedId)),
      ),
    [],
  )

  return {
    name,
    notes,
    hasFailed,
    load,
    onNew: () => navigation.navigate(REPRESENTATIVES_CASE_NOTES_NEW),
    onOpen: ({caseNoteId}: CaseNote) =>
      navigation.navigate(REPRESENTATIVES_CASE_NOTES_PREVIEW, {caseNoteId}),
  }
}

/*
 * Keeps a list of tag changes still being saved and lays them over the saved tags at each render.
 * A change joins the list before its save starts and leaves it once the attempt is over, whichever
 * way that went.
 */
import {useState} from 'react'
import {useDispatch} from 'react-redux'
import type {Individual} from '@/backend/contacts/individuals'
import {saveTags} from '@/backend/contacts/save-tags'
import {applyChanges, changesBetween, type ListChanges} from '@/backend/guards/list-changes'
import {useAttempt} from '@/components/overlays/useAttempt'
import {SYSTEM_MESSAGE_PATIENT_INFO_ERROR} from '@/core/settings/system-message-keys'
import type {Dispatch} from '@/state/store/store-access'

/** The patient's tags. A change shows at once, and is taken back when it can't be saved. */
export const useTags = (patient: Individual, savedTags: string[] = []) => {
  const dispatch = useDispatch<Dispatch>()
  const {individualId} = patient
  const attempt = useAttempt({individualId, title: 'GENERIC_TAGS', isOneOfMany: true})
  const [onTheirWay, setOnTheirWay] = useState<ListChanges[]>([])
  // Applied in the order they were made. With none under way, the result is savedTags itself.
  const tags = onTheirWay.reduce(applyChanges, savedTags)

  const onChangeTags = async (chosen: string[]) => {
    // Compared with the tags on show, pending ones included, so a second quick change holds only
    // what is new in it.
    const changes = changesBetween(tags, chosen)
    setOnTheirWay(others => [...others, changes])
    const save = () => saveTags(dispatch, patient, changes)
    const change = `${individualId} ${JSON.stringify(changes)}`
    await attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, save, undefined, change)
    // Found by identity, so two changes with equal content don't remove each other.
    setOnTheirWay(others => others.filter(other => other !== changes))
  }

  return {tags, onChangeTags}
}

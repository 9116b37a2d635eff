import {useEffect} from 'react'
import {useDispatch} from 'react-redux'
import {readTriageCookie, removeTriageCookie} from '@/core/device/triage-cookie'
import {replacing} from '@/navigation/navigation'
import {LOGIN} from '@/navigation/route-names'
import type {Navigation, ScreenProps} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {launchTriagedPatient, readTriage} from './launch-triaged-patient'

const readCookie = () => {
  const cookie = readTriageCookie()
  if (!cookie) return
  try {
    return readTriage(cookie)
  } catch {
    removeTriageCookie()
  }
}

const takeOver = async (dispatch: Dispatch, navigation: Navigation) => {
  const triage = readCookie()
  if (!triage) return navigation.navigate(LOGIN)
  try {
    await launchTriagedPatient(triage, {dispatch, navigation})
    removeTriageCookie()
  } catch {
    // The cookie stays until the next logout, so that the patient can try again.
    navigation.navigate(LOGIN)
  }
}

/** Signs in a patient who was handed over by the product's web triage page. */
export function Triage({navigation}: ScreenProps) {
  const dispatch = useDispatch<Dispatch>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    takeOver(dispatch, replacing(navigation))
  }, [])

  return null
}

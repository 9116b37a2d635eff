import {getTranslate, type TextKey} from '@/core/translate'
import {selectAlertsViewer} from '@/state/alerts-viewer'
import {selectRoleIndependentUserUuid, selectSession} from '@/state/login-state'
import type {RootState} from '@/state/store/root-reducer'
import type {AppStore} from '@/state/store/store-access'
import type {Facts} from '@/state/system-message'
import {alertService} from './alert-service'

/** What the banners say of each failure. */
export const failureTexts = new Map<string, TextKey>()

interface Failure {
  /** Without one, the text asks to try again. */
  failureKey?: string
  facts?: Facts
  /** What it was about. */
  title: string
  /** Whom it is told. */
  userId?: string
  onRead?: () => void
}

/** Not behind a PIN lock, and not in place of a question. */
const canBeTold = (state: RootState) => {
  const {title, message} = selectAlertsViewer(state)
  return Boolean(selectSession(state)) && !title && !message
}

/** For a failure whose screen is gone: as a dialog, as soon as whoever has asked can read it. */
export const tellLateFailure = (
  {dispatch, getState, subscribe}: AppStore,
  {failureKey = '', facts, title, userId, onRead}: Failure,
) => {
  let isOpen = false
  const tell = () => {
    // A PIN lock closes it, though perhaps nobody was there to read it.
    isOpen &&= Boolean(selectSession(getState()))
    if (isOpen) return
    const isForSomebodyElse =
      selectSession(getState()) && selectRoleIndependentUserUuid(getState()) !== userId
    if (!isForSomebodyElse && !canBeTold(getState())) return
    if (isForSomebodyElse) return stop()
    isOpen = true
    const translate = getTranslate()
    const message = translate(failureTexts.get(failureKey) ?? 'GENERIC_ERROR_TRY_AGAIN', facts)
    const onPress = () => {
      stop()
      onRead?.()
    }
    alertService({title, message, buttons: [{text: translate('GENERIC_OK'), onPress}]}, dispatch)
  }
  const stop = subscribe(tell)
  tell()
}

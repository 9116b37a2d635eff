import {timeout} from '@/core/async/timeout'
import {areHandsStill} from '@/core/device/still-hands'
import {formatOrganizationName} from '@/core/text/organization-name'
import {getTranslate, type TextKey} from '@/core/translate'
import {isInCall} from '@/navigation/running-call'
import {endLateFailure, findLateFailure, type LateFailure, noteFailure} from '@/state/late-failures'
import {selectOrganizationUuid, selectRoleIndependentUserUuid} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {selectSystemMessage, showSystemMessage} from '@/state/system-message'
import {alertService, isAlertOpen} from './alert-service'

/** What the banners say of each failure. */
export const failureTexts = new Map<string, TextKey>()

interface BannerFailure extends LateFailure {
  failureKey: string
  /** Whether whoever has asked is still at the screen that asked. */
  isHere: boolean
  /** Whoever presses again has seen it. */
  hasTriedAgain?: () => boolean
}

/** By its banner or, for whoever has gone on before they could read that, by a dialog. */
export const tellFailure = (
  {dispatch, getState}: AppStore,
  {isHere, hasTriedAgain, ...failure}: BannerFailure,
) => {
  const {failureKey, facts} = failure
  if (isHere) dispatch(showSystemMessage(failureKey, facts))
  const isShown = () => Boolean(selectSystemMessage(getState()).data[failureKey])
  noteFailure(failure, () => isHere && (isShown() || Boolean(hasTriedAgain?.())))
}

/** The server's answer is worth so long a wait. */
const PATIENCE = 10_000

/** None while it can't be read: behind a PIN lock, over a call, in place of a question or under a busy hand. */
const findFailureToTell = ({getState}: AppStore) => {
  const state = getState()
  const isQuiet =
    sessionHolder.hasSession() && areHandsStill() && !isInCall() && !isAlertOpen(state)
  return isQuiet ? findLateFailure(selectRoleIndependentUserUuid(state)) : undefined
}

/** The patient may be one in both clinics. */
const nameOf = ({title, organizationId = ''}: LateFailure, openId?: string) => {
  const clinic = organizationId !== openId && sessionHolder.getOrganizationByUuid(organizationId)
  const names = [title, clinic && formatOrganizationName(clinic.name, getTranslate())]
  return [...new Set(names)].filter(Boolean).join(' · ')
}

/** Only "Ok" ends it. Whatever else closes the dialog puts it off. */
const tellNextFailure = async (store: AppStore) => {
  const failure = findFailureToTell(store)
  if (!failure) return
  const asking = failure.hasArrived?.().catch(() => false)
  if (asking && (await Promise.race([asking, timeout(PATIENCE)]))) return endLateFailure(failure)
  // Meanwhile somebody may have gone on typing, or seen it.
  if (findFailureToTell(store) !== failure) return
  const {failureKey = '', facts} = failure
  const translate = getTranslate()
  alertService(
    {
      title: nameOf(failure, selectOrganizationUuid(store.getState())),
      message: translate(failureTexts.get(failureKey) ?? 'GENERIC_ERROR_TRY_AGAIN', facts),
      buttons: [{text: translate('GENERIC_OK'), onPress: () => endLateFailure(failure)}],
    },
    store.dispatch,
  )
}

/** Tells what somebody hasn't seen fail, in quiet moments. Gives the function that ends it. */
export const keepTellingFailures = (store: AppStore) => {
  let isOver = false
  const keepTelling = async () => {
    while (!isOver) {
      await timeout(1_000)
      await tellNextFailure(store)
    }
  }
  keepTelling()
  return () => {
    isOver = true
  }
}

import {AppState} from 'react-native'

import {timeout} from '@/core/async/timeout'
import {areHandsStill} from '@/core/device/still-hands'
import {logger} from '@/core/logger'
import {formatOrganizationName} from '@/core/text/organization-name'
import {getTranslate, type TextKey} from '@/core/translate'
import {isInCall} from '@/navigation/running-call'
import {endFailures, type Failure, findLateFailure, noteFailure} from '@/state/late-failures'
import {selectOrganizationUuid, selectRoleIndependentUserUuid} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {selectSystemMessage, showSystemMessage} from '@/state/system-message'
import {alertService, isAlertOpen} from './alert-service'

/** What the banners say of each failure. */
export const failureTexts = new Map<string, TextKey>()

/** Thrown where another banner says more than the usual one. */
export class KnownFailure extends Error {
  constructor(readonly failureKey: string) {
    super(failureKey)
  }
}

/** Not while another window lies in front. */
const isLooking = () => AppState.currentState === 'active'

/** So long it takes to read a banner. Nobody is told again of what they have read. */
const READING_TIME = 1_000

/**
 * By its banner for whoever `isHere`, and by a dialog for whoever isn't, has another window in front, or goes on before they
 * can read it.
 */
export const tellFailure = (
  {dispatch, getState}: AppStore,
  failure: Omit<Failure, 'group'> & {failureKey: string},
  isHere: boolean,
  isInFront: () => boolean,
) => {
  const {failureKey, facts, title, organizationId, userId} = failure
  const isSeen = isHere && isLooking()
  if (isSeen) dispatch(showSystemMessage(failureKey, facts))
  // It may lie beneath the next screen by then. A sheet that has closed leaves it to the screen.
  const isShown = () => Boolean(selectSystemMessage(getState()).data[failureKey]) && isInFront()
  const group = JSON.stringify([failureKey, facts, title, organizationId, userId])
  noteFailure({...failure, group}, () => isSeen && isShown() && isLooking(), READING_TIME)
}

/** The server's answer is worth so long a wait. */
const PATIENCE = 10_000

/** None while it can't be read: behind a PIN lock or another window, over a call, in place of a question or under a busy hand. */
const findFailureToTell = ({getState}: AppStore) => {
  const state = getState()
  const isQuiet =
    sessionHolder.hasSession() &&
    isLooking() &&
    areHandsStill() &&
    !isInCall() &&
    !isAlertOpen(state)
  return isQuiet ? findLateFailure(selectRoleIndependentUserUuid(state)) : undefined
}

/** The patient may be one in both clinics. */
const nameOf = ({title, organizationId = ''}: Failure, openId?: string) => {
  const clinic = organizationId !== openId && sessionHolder.getOrganizationByUuid(organizationId)
  const names = [...title, clinic && formatOrganizationName(clinic.name, getTranslate())]
  return [...new Set(names)].filter(Boolean).join(' · ')
}

/** Only "Ok" ends it. Whatever else closes the dialog puts it off. */
const tellNextFailure = async (store: AppStore) => {
  const failure = findFailureToTell(store)
  if (!failure) return
  const asking = failure.hasArrived?.().catch(() => false)
  if (asking && (await Promise.race([asking, timeout(PATIENCE)]))) return endFailures(failure.about)
  // Meanwhile somebody may have gone on typing, or seen it.
  if (findFailureToTell(store) !== failure) return
  const {failureKey = '', facts} = failure
  const translate = getTranslate()
  alertService(
    {
      title: nameOf(failure, selectOrganizationUuid(store.getState())),
      message: translate(failureTexts.get(failureKey) ?? 'GENERIC_ERROR_TRY_AGAIN', facts),
      buttons: [{text: translate('GENERIC_OK'), onPress: () => endFailures(failure.group)}],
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
      await tellNextFailure(store).catch(error => logger.warn(`Could not tell a failure: ${error}`))
    }
  }
  keepTelling()
  return () => {
    isOver = true
  }
}

/*
 * Keeps the digits of a newly chosen PIN and, once there are enough, puts them in the store for
 * the repeat page to compare with, then advances.
 */
import {useState} from 'react'
import {useStore} from 'react-redux'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {LOGIN_CREATE_PASSCODE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectPasscode, updatePasscode} from '@/state/login-state'
import type {RootState} from '@/state/store/root-reducer'
import {PASSCODE_LENGTH, showLastDigit, usePasscodeFlow} from './passcode'

export const useCreatePasscode = ({navigation}: ScreenProps) => {
  const store = useStore<RootState>()
  const loginNavigate = useLoginNavigate(LOGIN_CREATE_PASSCODE, navigation)
  const flow = usePasscodeFlow()
  // Whoever comes back from the next step finds the digits again.
  const [passcode, setPasscode] = useState(() => selectPasscode(store.getState()) ?? '')

  const onChangePasscode = async (typed: string) => {
    setPasscode(typed)
    if (typed.length < PASSCODE_LENGTH) return
    await showLastDigit()
    // The user may have left during the short wait; without this check the page would still store
    // the PIN and advance.
    if (!navigation.isFocused()) return
    store.dispatch(updatePasscode(typed))
    // If advancing fails, the field is emptied so that the PIN can be typed again.
    loginNavigate.advance().catch(() => setPasscode(''))
  }

  return {flow, passcode, onChangePasscode, onBack: loginNavigate.goBack}
}

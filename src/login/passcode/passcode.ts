import {useEffect, useState} from 'react'
import {useSelector} from 'react-redux'

import {getAppLocalSetting} from '@/backend/session/local-settings'
import {timeout} from '@/core/async/timeout'
import {selectOtpAuthTokenObject} from '@/state/login-state'

export const PASSCODE_LENGTH = 6

/** Lets one see the last box filled, before the boxes or the screen change. */
export const showLastDigit = () => timeout(150)

type Flow = 'new-user' | 'reset-passcode' | 'create-passcode'

/** Why a PIN is made. Somebody who needed none may have asked for one. */
export const usePasscodeFlow = () => {
  const isNewUser = useSelector(selectOtpAuthTokenObject)?.newUser
  // Kept, because the token changes as soon as the PIN is there.
  const [flow, setFlow] = useState<Flow>(isNewUser ? 'new-user' : 'reset-passcode')

  useEffect(() => {
    getAppLocalSetting('pin-creation-in-progress').then(isInProgress => {
      if (isInProgress) setFlow('create-passcode')
    })
  }, [])
  return flow
}

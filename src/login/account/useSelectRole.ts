import {useState} from 'react'
import {useDispatch} from 'react-redux'

import type {Role} from '@/api-clients/authentication/UserApi'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {saveRoleType} from '@/backend/session/session'
import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {redirectToBookingIfNecessary} from '@/login/flow/booking'
import {endLogin} from '@/login/flow/end-login'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {LOGIN_SELECT_ROLE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectLoginState} from '@/state/login-state'
import {currentState, type Dispatch} from '@/state/store/store-access'

export const useSelectRole = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const loginNavigate = useLoginNavigate(LOGIN_SELECT_ROLE, navigation)
  const [selectedRole, setSelectedRole] = useState<Role>()
  const [isLoading, setLoading] = useState(false)
  const [hasError, setError] = useState(false)

  const enter = async (role: Role) => {
    const {session} = selectLoginState(currentState())
    const token = session?.passCodeTokensByRole?.find(entry => entry.role === role)
    if (token?.organizations?.length) {
      await saveRoleType(role)
      await loginNavigate.advance()
      return
    }
    logger.warn('There are no workspaces to choose.')
    await endLogin({dispatch, loginNavigate})
  }

  const onSubmit = async () => {
    const role = assertNonNull(selectedRole)
    setLoading(true)
    setError(false)
    // The page is leaving for another web app.
    if (
      role === 'ORGANIZATION_REPRESENTATIVE' &&
      redirectToBookingIfNecessary(selectLoginState(currentState()))
    ) {
      return
    }
    setSelectedRole(undefined)
    try {
      await enter(role)
    } catch (error) {
      logger.warn(`Could not enter in the chosen role: ${error}`)
      setError(!isViolatedInvariantError(error))
    } finally {
      setLoading(false)
    }
  }

  const onSelect = setSelectedRole
  return {selectedRole, isLoading, hasError, onSelect, onSubmit, onBack: loginNavigate.goBack}
}

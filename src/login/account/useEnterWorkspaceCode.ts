import {useCallback, useEffect, useRef, useState} from 'react'
import {useDispatch, useStore} from 'react-redux'
import {
  fetchInvitations,
  processInvitationsError,
  sendActivationCodeForInvitation,
} from '@/backend/contacts/invitations'
import {refreshPasscode} from '@/backend/session/authentication'
import {saveOrganization, saveSession} from '@/backend/session/session'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {PARAMETER_INVITATION} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR} from '@/core/settings/system-message-keys'
import type {TextKey} from '@/core/translate'
import {logoutWithMessage} from '@/login/flow/end-login'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {safelyGoBack} from '@/navigation/navigation'
import {LOGIN_ENTER_WORKSPACE_CODE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectInvitations} from '@/state/invitations'
import {selectPhoneNumber, selectRole} from '@/state/login-state'
import type {RootState} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

const CODE_LENGTH = 6

export type Props = ScreenProps<typeof LOGIN_ENTER_WORKSPACE_CODE>

export const useEnterWorkspaceCode = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const {getState} = useStore<RootState>()
  /** Only the side menu, whose user is signed in already, names the invitation. */
  const chosenId = route.params?.[PARAMETER_INVITATION]
  const leave = useCallback(() => safelyGoBack(navigation), [navigation])
  const {advance, goBack} = useLoginNavigate(
    LOGIN_ENTER_WORKSPACE_CODE,
    navigation,
    chosenId ? leave : undefined,
  )
  const [invitation, setInvitation] = useState(() =>
    selectInvitations(getState()).find(({invitationId}) => !chosenId || invitationId === chosenId),
  )
  const [activationCode, setActivationCode] = useState('')
  const [isLoading, setLoading] = useState(false)
  const [errorKey, setErrorKey] = useState<TextKey>()
  const isAccepted = useRef(false)

  const loadInvitation = async () => {
    const endLogin = (messageKey?: string) => logoutWithMessage({dispatch, navigation}, messageKey)
    try {
      const phoneNumber = assertNonNull(selectPhoneNumber(getState()))
      const invitations = await fetchInvitations(dispatch, phoneNumber)
      if (invitations?.length === 0) endLogin(SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR)
      setInvitation(invitations?.[0])
    } catch {
      endLogin()
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    if (invitation) return
    if (!chosenId) {
      loadInvitation()
      return
    }
    logger.warn(`Invalid invitationId ${chosenId}`)
    leave()
  }, [])

  const join = async (accepted: typeof invitation & {}) => {
    // A code works once. When only what follows has failed, the next try goes on from there.
    if (!isAccepted.current) {
      await sendActivationCodeForInvitation({...accepted, activationCode})
    }
    isAccepted.current = true
    const refreshToken = assertNonNull(
      sessionHolder.getRefreshToken(),
      'No refresh token available',
    )
    await saveSession(await refreshPasscode(refreshToken))
    // The workspace is in the menu now, for whoever has gone back meanwhile.
    if (!navigation.isFocused()) return

    const {organizationId, organizationName} = accepted
    const organization = {uuid: organizationId, name: organizationName}
    if (chosenId) {
      await switchOrg({dispatch, navigation, roleType: selectRole(getState())})(organization)
    } else {
      await saveOrganization(organization)
      await advance()
    }
  }

  const onSubmit = async () => {
    setLoading(true)
    setErrorKey(undefined)
    try {
      await join(assertNonNull(invitation))
    } catch (error) {
      setErrorKey(processInvitationsError(error))
    } finally {
      setLoading(false)
    }
  }

  return {
    invitation,
    activationCode,
    errorKey,
    isLoading,
    canSubmit: activationCode.length === CODE_LENGTH && !isLoading,
    isOpenedFromSideMenu: Boolean(chosenId),
    onType: setActivationCode,
    onSubmit,
    onBack: goBack,
  }
}

/*
 * Drives onboarding's three-step details form, numbered 0 to 2: it holds the draft, decides
 * whether the current step may be left, saves it and moves on. onNext is the gate, submit wraps
 * the work with the loading flag and the error handling, and submitStep picks the save by step
 * number. What a save in the first two steps returns is merged back into the draft through
 * onChange. After the picture is saved, enterApp finishes the onboarding and hands over to the
 * app.
 */
import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {errorCodeOf} from '@/api-clients/refusal'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {isIOS} from '@/core/device/platform'
import {isSame} from '@/core/is-same'
import {DEFAULT_WORKSPACE_NAME} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_ONBOARDING_DETAILS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {confirmEmail} from '@/login/account/confirm-email'
import {completeOnboarding} from '@/login/flow/representative-onboarding'
import {safelyGoBack} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {useHeldNavigation, useHeldReload} from '@/navigation/useHeldRemoval'
import {selectLoginState, selectUserInfo} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {checkWorkspaceName} from './check-workspace-name'
import {
  type Details,
  fetchStoredImage,
  finishDetails,
  savePersonalDetails,
  saveProfessionalDetails,
  saveProfileImage,
} from './save-details'

/**
 * Maps refusal codes to the errors that a step can show. A code without an entry raises the
 * general system message alone.
 */
const refusals = {
  INVALID_EMAIL_ADDRESS: 'email-malformed',
  EMAIL_IN_USE_WITH_DIFFERENT_PHONE: 'email-in-use',
  IMAGE_MAXIMUM_SIZE_EXCEEDED: 'profile-image-size-exceeded',
} as const
type DetailsError = (typeof refusals)[keyof typeof refusals] | 'profile-image-generic'

const useStoredDetails = (): Details => {
  const {firstName = '', lastName = '', email = ''} = useSelector(selectUserInfo) ?? {}
  const {name = '', signupProfession = '', logo = ''} = useSelector(selectOrganization)
  // The default name counts as not chosen yet, so the field starts empty instead of offering it as
  // the user's own.
  const workspaceName = name === DEFAULT_WORKSPACE_NAME ? '' : name
  return {
    firstName,
    lastName,
    email,
    workspaceName,
    profession: signupProfession,
    profileImageUrl: logo,
  }
}

export type StepProps = Pick<
  ReturnType<typeof useFillDetails>,
  'details' | 'workspaceNameError' | 'error' | 'onChange' | 'onNext'
>

export const useFillDetails = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const showAllowNotifications = useShowActionModal('RepresentativeAllowNotifications')
  const stored = useStoredDetails()
  // The stored values seed the draft on the first render; later changes in the store do not
  // overwrite what has been typed.
  const [details, setDetails] = useState(stored)
  const [step, setStep] = useState(0)
  const [workspaceNameError, setWorkspaceNameError] = useState(() =>
    checkWorkspaceName(stored.workspaceName),
  )
  const [error, setError] = useState<DetailsError>()
  const [isLoading, setLoading] = useState(false)

  const onChange = (changed: Partial<Details>) => {
    // Merges into the latest draft, not the one this render saw, because onChange also runs after
    // a save has been awaited.
    setDetails(current => ({...current, ...changed}))
    // Compared with undefined, so that a name emptied to '' is checked again too.
    if (changed.workspaceName !== undefined) {
      setWorkspaceNameError(checkWorkspaceName(changed.workspaceName))
    }
  }

  // The header's arrow, the phone's back button and the browser's all go back one step.
  useHeldNavigation(
    () => step > 0 && !isLoading,
    () => setStep(step - 1),
  )
  useHeldReload(() => !isSame(details, stored))

  // One entry per step, in step order: at step 1 a workspace name error makes isFilled[1] false
  // and so turns "next" off.
  const isFilled = [
    [details.firstName, details.lastName, details.email].every(text => text.trim()),
    !workspaceNameError,
    Boolean(details.profileImageUrl),
  ]
  const isNextEnabled = Boolean(isFilled[step]) && !isLoading

  const enterApp = async () => {
    onChange(await fetchStoredImage(dispatch))
    if (isIOS) await showAllowNotifications({disableBackdropClose: true})
    await finishDetails()
    // Read from the store here, because a value selected during render would date from before the
    // saves.
    const loginState = selectLoginState(currentState())
    await completeOnboarding({loginState, navigation, dispatch})
  }

  const submitStep = async () => {
    if (step === 0) {
      // The step moves on after the save has resolved; if it throws, the user stays here with the
      // draft intact.
      onChange(await savePersonalDetails(details))
      setStep(1)
    } else if (step === 1) {
      onChange(await saveProfessionalDetails(details, dispatch))
      setStep(2)
    } else {
      try {
        await saveProfileImage(details)
      } catch (failure) {
        // Set before rethrowing, so that submit can replace it: IMAGE_MAXIMUM_SIZE_EXCEEDED turns
        // it into 'profile-image-size-exceeded', while an unlisted code leaves it standing.
        setError('profile-image-generic')
        throw failure
      }
      await enterApp()
    }
  }

  const forgetFailure = () => {
    setError(undefined)
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_ONBOARDING_DETAILS_GENERIC_ERROR))
  }

  const submit = async () => {
    setLoading(true)
    forgetFailure()
    try {
      await submitStep()
    } catch (failure) {
      // Ends without a message, but the finally block still clears the loading flag.
      if (isViolatedInvariantError(failure)) return
      const refusal = refusals[errorCodeOf(failure) as keyof typeof refusals]
      if (refusal) setError(refusal)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_ONBOARDING_DETAILS_GENERIC_ERROR))
    } finally {
      setLoading(false)
    }
  }

  const onNext = () => {
    // The fields' return key leads here, too.
    if (!isNextEnabled) return
    // The first step hands submit to confirmEmail as a callback, so nothing is saved at this point
    // yet.
    if (step === 0) confirmEmail(details.email, submit, translate, dispatch)
    else submit()
  }

  return {
    step,
    details,
    workspaceNameError,
    error,
    isLoading,
    isNextEnabled,
    onChange,
    onProfileImageSelected(profileImageUrl: string) {
      forgetFailure()
      onChange({profileImageUrl})
    },
    onBack: () => safelyGoBack(navigation),
    onNext,
  }
}

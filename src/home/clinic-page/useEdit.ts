/*
 * Drives the screen on which a clinic page is edited: it joins the draft from the store with what
 * only this screen knows, such as marked errors, the focus of the tag field and a service that is
 * typed but not yet added. Submitting clears old errors, takes the draft together with the typed
 * service, saves it, and then leads on to the next screen. A failed save turns into a set of codes
 * that mark fields, plus one system message. Choosing another picture or changing the services
 * takes back the marks that belonged to the old value.
 */
import {useEffect, useRef, useState} from 'react'
import {Keyboard, type TextInput} from 'react-native'
import {useDispatch} from 'react-redux'

import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {timeout} from '@/core/async/timeout'
import {useBusy} from '@/core/async/useBusy'
import {isSame} from '@/core/is-same'
import {SYSTEM_MESSAGE_EDIT_CLINIC_PAGE_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE,
  REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE,
  REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE,
  REPRESENTATIVES_CLINIC_PAGE_PREVIEW,
  REPRESENTATIVES_ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS,
  REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useHeldReload} from '@/navigation/useHeldRemoval'
import {editClinicSetServices} from '@/state/edit-clinic'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {countSteps, isBookingOn} from './count-steps'
import {isInsideOnboardingFlow, onboardingParameter} from './inside-onboarding-flow'
import {type Page, toPage} from './page-draft'
import {bannerImageErrors, ErrorCode, profileImageErrors, SaveFailure} from './save-page'
import {usePageDraft} from './usePageDraft'
import {useSavePage} from './useSavePage'

/**
 * One shared set, so that resetting errors when there are none keeps the same reference and React
 * has nothing to render again.
 */
const noErrors: ReadonlySet<ErrorCode> = new Set()

export const useEdit = ({navigation, route}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const pageDraft = usePageDraft()
  const {draft, organization, organizationId, discardLocalFiles} = pageDraft
  const save = useSavePage(pageDraft)
  const [errors, setErrors] = useState(noErrors)
  const [loading, run] = useBusy()
  const [isTagInputFocused, setTagInputFocused] = useState(false)
  const tagInputRef = useRef<TextInput>(null)
  // A ref, since nothing on the screen is drawn from it here: it is read only when the page is
  // submitted or a reload is asked about.
  const typedService = useRef('')
  const isInside = isInsideOnboardingFlow(route)
  // Work counts as unsaved if a service is still in the field, or if the draft differs from the
  // organization's page.
  useHeldReload(() => typedService.current !== '' || !isSame(draft, toPage(organization)))

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens, or one could never come back to it
  useEffect(() => {
    const {initialEditionPending, digitalClinicEditable} = organization
    if (initialEditionPending && digitalClinicEditable && !isInside) {
      navigation.navigate(REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE)
    }
  }, [])

  useEffect(() => {
    // A hidden keyboard can leave its field focused, so the focus is taken away here as well.
    const {remove} = Keyboard.addListener('keyboardDidHide', () => tagInputRef.current?.blur())
    return remove
  }, [])

  const showError = () => dispatch(showSystemMessage(SYSTEM_MESSAGE_EDIT_CLINIC_PAGE_ERROR))
  const hideError = () => dispatch(hideSystemMessage(SYSTEM_MESSAGE_EDIT_CLINIC_PAGE_ERROR))

  /** What was wrong with a part of the page says nothing about what has taken its place. */
  const forgetErrors = (codes: ErrorCode[]) => {
    // The effects below also run when the screen opens. Without this return they would hide the
    // message with no error to forget.
    if (!codes.some(code => errors.has(code))) return
    // With a profile image error and missing services both marked, a new profile picture removes
    // only the first mark.
    setErrors(new Set([...errors].filter(code => !codes.includes(code))))
    hideError()
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when another picture was chosen
  useEffect(() => forgetErrors(profileImageErrors), [draft.profileImageUrl])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when another picture was chosen
  useEffect(() => forgetErrors(bannerImageErrors), [draft.bannerImageUrl])

  const handleTagsChange = (services: string[]) => {
    dispatch(editClinicSetServices(services))
    forgetErrors([ErrorCode.MANDATORY_SERVICES_MISSING])
  }

  /** With a service that was typed, but not added to the list. */
  const takePage = (): Page => {
    const service = typedService.current.trim()
    // With `['Yoga']` in the draft, a typed " Massage " gives `['Yoga', 'Massage']`, while "Yoga"
    // or mere spaces leave the draft as it is.
    if (!service || draft.services.includes(service)) return draft
    const services = [...draft.services, service]
    dispatch(editClinicSetServices(services))
    // `draft` still holds the list from the last render, so the new one has to be returned and not
    // only dispatched.
    return {...draft, services}
  }

  // Without booking the preview comes next, inside the onboarding flow or not. With booking it is
  // the appointment slots inside the flow, and the calendar settings outside it.
  const leadOn = () => {
    const parameter = onboardingParameter(isInside)
    if (!isBookingOn(organization)) {
      navigation.navigate(REPRESENTATIVES_CLINIC_PAGE_PREVIEW, parameter)
    } else if (isInside) {
      navigation.navigate(REPRESENTATIVES_ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS, parameter)
    } else {
      navigation.navigate(REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS, parameter)
    }
  }

  const submit = async () => {
    if (!organizationId) return showError()
    hideError()
    setErrors(noErrors)
    try {
      await save(takePage(), organizationId)
      // Whoever has gone back meanwhile stays there.
      if (navigation.isFocused()) leadOn()
    } catch (error) {
      if (isViolatedInvariantError(error)) return
      // A failure of another kind marks no field, but still brings up the message below.
      setErrors(new Set(error instanceof SaveFailure ? error.codes : []))
      // The marks are set even if the screen is covered, so they are there on return; the message
      // is shown only to somebody still on it.
      if (navigation.isFocused()) showError()
    }
  }

  return {
    translate,
    ...draft,
    loading,
    errors,
    isTagInputFocused,
    tagInputRef,
    canCancel: !isInside,
    totalSteps: countSteps(organization),
    handleBack() {
      discardLocalFiles()
      safelyGoBack(navigation)
    },
    handleNext: () => run(submit),
    handleTagsChange,
    handleServiceTyped(text: string) {
      typedService.current = text
    },
    handleProfileImagePress: () =>
      navigation.navigate(REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE),
    handleBannerImagePress: () => navigation.navigate(REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE),
    handleTagInputFocus: () => setTagInputFocused(true),
    /** A little later, so that the button that took the focus doesn't move away from under the finger. */
    async handleTagInputBlur() {
      // After the wait the field itself is asked, as it may have the focus again by then. If it is
      // gone, it counts as not focused.
      await timeout(100)
      setTagInputFocused(tagInputRef.current?.isFocused() ?? false)
    },
  }
}

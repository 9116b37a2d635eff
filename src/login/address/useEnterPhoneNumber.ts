/*
 * Holds the state and the actions of the address step. A submit hands the address to
 * proceedWithPhoneOrEmail, and a failure is turned into a text key or into the next step of a
 * sign-up. An unknown phone number goes through two rounds: the first failure opens a second
 * field, and when the repeated number matches and is still unknown, signUp stores it and leaves
 * for the role screen. Changing either text clears the old error.
 */
import {useEffect, useState} from 'react'
import type {TextInputKeyPressEvent} from 'react-native'
import {useDispatch} from 'react-redux'

import type {ErrorResponse} from '@/api-clients/authentication/errors'
import {sendSupportEmailWithPersistedData} from '@/backend/support/support-email'
import type {Keypad} from '@/components/form-view/PhoneNumberInput'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {usePhoneNumberOrEmailInput} from '@/components/form-view/usePhoneNumberOrEmailInput'
import {isFeatureEnabled} from '@/core/settings/country-features'
import {
  SYSTEM_MESSAGE_LOGIN_CODE_EXPIRED,
  SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
} from '@/core/settings/system-message-keys'
import {isValidEmail} from '@/core/text/is-valid-email'
import {findCountryByCallingCode, getIsoCodeFromCountryName} from '@/core/text/phone-numbers'
import {type TextKey, useTranslate} from '@/core/translate'
import {proceedWithPhoneOrEmail} from '@/login/flow/proceed-with-phone-or-email'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {useOpenings} from '@/login/flow/useOpenings'
import {APP_ONBOARDING_SELECT_ROLE, LOGIN_ENTER_PHONE_NUMBER} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {updatePhoneNumberValue} from '@/state/phone-number'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage} from '@/state/system-message'

/**
 * Lets '70-174 06 35' and '701740635' count as the same number.
 */
const digitsOf = (text: string) => text.replace(/\D/g, '')

export const useEnterPhoneNumber = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const loginNavigate = useLoginNavigate(LOGIN_ENTER_PHONE_NUMBER, navigation)
  const {parsedPhoneNumber, ...input} = usePhoneNumberOrEmailInput()
  const [keypad, setKeypad] = useState<Keypad>('number')
  const [isLoading, setLoading] = useState(false)
  const [errorKey, setErrorKey] = useState<TextKey>()
  const [showErrorBorder, setShowErrorBorder] = useState(false)
  /** The text of the second field, which is there while a number without an account is asked for once more. */
  const [repeatedNumber, setRepeatedNumber] = useState<string>()
  // Undefined means that there is no second field. Any text, even an empty one, means that it is
  // shown, so don't replace this by a truthiness check.
  const requireConfirmation = repeatedNumber !== undefined

  const isEmail = input.inputType === 'email'
  // An e-mail address goes out as typed, a phone number in its parsed form.
  const address = isEmail ? input.phoneNumberOrEmail : (parsedPhoneNumber?.number ?? '')

  /** What was wrong with the old text says nothing about the new one. */
  const forgetError = () => {
    setShowErrorBorder(false)
    setErrorKey(undefined)
  }
  const onChangePhoneNumber = (text: string) => {
    input.onChangePhoneNumber(text)
    forgetError()
    // Repeating makes sense for phone numbers alone; a valid e-mail address closes the second
    // field.
    if (isValidEmail(text)) setRepeatedNumber(undefined)
  }
  const onChangeRepeatedNumber = (text: string) => {
    // Takes a typed calling code off, so that the comparison on submit sees the number without it.
    // The chosen country stays as it is.
    setRepeatedNumber(findCountryByCallingCode(text)?.number ?? text)
    forgetError()
  }

  const openings = useOpenings()
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen comes to the front
  useEffect(() => {
    // Runs on mount as well as each time openings changes. Whoever returns starts with a cleared
    // field, the number keypad and no second field.
    input.onChangePhoneNumber('')
    setKeypad('number')
    setRepeatedNumber(undefined)
    setShowErrorBorder(false)
  }, [openings])

  const signUp = () => {
    // Must be stored before the role screen signs up, because useAppOnboarding reads the number
    // from the store.
    dispatch(updatePhoneNumberValue(address))
    navigation.navigate(APP_ONBOARDING_SELECT_ROLE)
  }

  /** Answers with the text that tells what went wrong; none where the way goes on. */
  const handleFailure = (failure: unknown) => {
    // The fallback object keeps a rejection with null or undefined from throwing here; it ends in
    // the generic error.
    const {message, errorCode} = (failure ?? {}) as Partial<ErrorResponse & Error>
    if (message === 'Too many requests!') {
      return isEmail ? 'LOGIN_EMAIL_MULTIPLE_TIMES_ERROR' : 'LOGIN_PHONE_MULTIPLE_TIMES_ERROR'
    }
    if (errorCode !== 'USER_NOT_FOUND') return 'GENERIC_ERROR_TRY_AGAIN'
    // There is no sign-up by e-mail, so an unknown address ends with an error.
    if (isEmail) return 'EMAIL_ERROR_NOT_ADDED_TO_WORKSPACE'
    // The second USER_NOT_FOUND for a repeated number leads to sign-up. The first opens the second
    // field where the country has selfSignup, and elsewhere it ends with an error.
    if (requireConfirmation) signUp()
    else if (isFeatureEnabled('selfSignup', getIsoCodeFromCountryName(input.country)))
      setRepeatedNumber('')
    else return 'PHONE_NUMBER_ERROR_NOT_ADDED_TO_WORKSPACE'
    return undefined
  }

  const submitAndAdvance = async () => {
    // A mismatch stops before any request is sent and before loading begins.
    if (requireConfirmation && digitsOf(repeatedNumber) !== digitsOf(input.phoneNumberOrEmail)) {
      setErrorKey('PHONE_NUMBER_CONFIRMATION_MISMATCH_ERROR')
      setShowErrorBorder(true)
      return
    }
    setLoading(true)
    // Banners from an earlier round would otherwise stay up beside the result of this one.
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_LOGIN_CODE_EXPIRED))
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR))
    try {
      await proceedWithPhoneOrEmail(loginNavigate, dispatch, address)
      setErrorKey(undefined)
    } catch (failure) {
      // An undefined answer also clears the previous error, as when the second field has just
      // opened.
      setErrorKey(handleFailure(failure))
    }
    setLoading(false)
  }
  // Says nothing about the second field: a mismatch is found on submit, where its error can be
  // shown.
  const canSubmit = !isLoading && (isEmail || input.validPhoneNumber)

  return {
    ...input,
    keypad,
    openings,
    isLoading,
    errorKey,
    showErrorBorder,
    repeatedNumber,
    requireConfirmation,
    canSubmit,
    onChangePhoneNumber,
    onChangeKeypad: setKeypad,
    onChangeRepeatedNumber,
    onKeyPress: (event: TextInputKeyPressEvent) =>
      submitOnEnterKey(event, submitAndAdvance, canSubmit),
    onSubmit: submitAndAdvance,
    onBack: loginNavigate.goBack,
    onContactSupport: () => sendSupportEmailWithPersistedData(translate, address),
  }
}

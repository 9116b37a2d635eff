import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {
  fetchAndUpdateOrganization,
  getOrganization,
  patchOrganization,
} from '@/backend/workspace/organizations'
import {changeText, openText, saveText} from '@/care/text-change'
import {useForm} from '@/components/useForm'
import {ignoreError} from '@/core/async/do-nothing'
import {
  SYSTEM_MESSAGE_CHANGED_MEANWHILE,
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED,
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {openTab} from '@/navigation/open-tab'
import {REPRESENTATIVES_HOME_TAB} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectOrganization} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

export const useEditWelcomeMessage = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const {id: organizationId = '', welcomeMessage: stored} = useSelector(selectOrganization)

  useFocusEffect(
    useCallback(() => {
      if (organizationId) fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
    }, [dispatch, organizationId]),
  )

  const {words, write, isChanged, isBusy, submit} = useForm({
    what: 'welcome message',
    initial: openText(stored),
    question: {
      title: translate('EDIT_WELCOME_MESSAGE_DISCARD_CONFIRMATION_TITLE'),
      message: translate('EDIT_WELCOME_MESSAGE_DISCARD_CONFIRATION_BODY'),
      discardButtonText: translate('EDIT_WELCOME_MESSAGE_DISCARD_BUTTON'),
      stayButtonText: translate('GENERIC_CONTINUE_EDIT'),
    },
    failureKey: SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED,
    async send(change, wish) {
      const {welcomeMessage = ''} = await getOrganization(organizationId)
      const save = async () => {
        await patchOrganization(dispatch, {organizationId, welcomeMessage: change.text})
        // The screen stays for a moment, with nothing left to save.
        write(openText(change.text))
      }
      await saveText(change, {stored: welcomeMessage, save, show: write}, wish)
    },
    onDone() {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED))
      leaving.current = setTimeout(() => {
        if (isHere()) openTab(navigation, REPRESENTATIVES_HOME_TAB)
      }, 2_000)
    },
  })
  const isHere = useIsHere()
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined)

  return {
    welcomeMessage: words.text,
    onWelcomeMessageChange(text: string) {
      // Whoever goes on writing stays.
      clearTimeout(leaving.current)
      write(changeText(words, text, stored))
    },
    onCancel: () => safelyGoBack(navigation),
    onSave() {
      dispatch(hideSystemMessage(SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED))
      dispatch(hideSystemMessage(SYSTEM_MESSAGE_CHANGED_MEANWHILE))
      submit()
    },
    saveEnabled: isChanged && !isBusy,
    saving: isBusy,
  }
}

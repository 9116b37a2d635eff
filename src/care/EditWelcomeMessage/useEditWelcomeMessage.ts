import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {fetchAndUpdateOrganization, patchOrganization} from '@/backend/workspace/organizations'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED,
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_HOME_TAB,
  REPRESENTATIVES_TAB_BAR,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganization} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export const useEditWelcomeMessage = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const {id: organizationId = '', welcomeMessage: stored = ''} = useSelector(selectOrganization)
  const [typed, setTyped] = useState<string>()
  const [saving, runOnce] = useBusy()
  const {dirty, setDirty} = useConfirmNavigatingAway({
    question: {
      title: translate('EDIT_WELCOME_MESSAGE_DISCARD_CONFIRMATION_TITLE'),
      message: translate('EDIT_WELCOME_MESSAGE_DISCARD_CONFIRATION_BODY'),
      discardButtonText: translate('EDIT_WELCOME_MESSAGE_DISCARD_BUTTON'),
      stayButtonText: translate('GENERIC_CONTINUE_EDIT'),
    },
  })
  // What is typed wins over a text that arrives later.
  const welcomeMessage = typed ?? stored

  useFocusEffect(
    useCallback(() => {
      if (organizationId) fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
    }, [dispatch, organizationId]),
  )

  const isOpen = useRef(true)
  useFocusEffect(
    useCallback(() => {
      isOpen.current = true
      return () => {
        isOpen.current = false
      }
    }, []),
  )

  const save = () =>
    attempt(SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED, async () => {
      await patchOrganization(dispatch, {organizationId, welcomeMessage})
      setDirty(false)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED))
      await timeout(2_000)
      if (!isOpen.current) return
      navigation.navigate(REPRESENTATIVES_HOME, {
        screen: REPRESENTATIVES_TAB_BAR,
        params: {screen: REPRESENTATIVES_HOME_TAB},
      })
    })

  return {
    welcomeMessage,
    onWelcomeMessageChange: (text: string) => {
      setTyped(text)
      setDirty(true)
    },
    onCancel: () => safelyGoBack(navigation),
    onSave: () => runOnce(save),
    saveEnabled: dirty && !saving,
    saving,
  }
}

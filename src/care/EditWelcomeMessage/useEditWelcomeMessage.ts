import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {fetchAndUpdateOrganization, patchOrganization} from '@/backend/workspace/organizations'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {useEditedText} from '@/components/useEditedText'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED,
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {openTab} from '@/navigation/open-tab'
import {REPRESENTATIVES_HOME_TAB} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganization} from '@/state/organization'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export const useEditWelcomeMessage = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const {id: organizationId = '', welcomeMessage: stored = ''} = useSelector(selectOrganization)
  const {
    text: welcomeMessage,
    isChanged,
    ...draft
  } = useEditedText({what: 'welcome message'}, stored)
  const [saving, runOnce] = useBusy()
  const {setDirty} = useConfirmNavigatingAway({
    onDiscard: draft.forget,
    question: {
      title: translate('EDIT_WELCOME_MESSAGE_DISCARD_CONFIRMATION_TITLE'),
      message: translate('EDIT_WELCOME_MESSAGE_DISCARD_CONFIRATION_BODY'),
      discardButtonText: translate('EDIT_WELCOME_MESSAGE_DISCARD_BUTTON'),
      stayButtonText: translate('GENERIC_CONTINUE_EDIT'),
    },
  })
  useEffect(() => setDirty(isChanged), [isChanged, setDirty])

  useFocusEffect(
    useCallback(() => {
      if (organizationId) fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
    }, [dispatch, organizationId]),
  )

  const save = () =>
    attempt(SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED, async () => {
      await withOrganizationInvariant(fetchAndUpdateOrganization(dispatch, organizationId))
      const {welcomeMessage: newest = ''} = selectOrganization(currentState())
      draft.requireSeen(newest)
      await patchOrganization(dispatch, {organizationId, welcomeMessage})
      setDirty(false)
      draft.forget()
      dispatch(showSystemMessage(SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED))
      await timeout(2_000)
      if (navigation.isFocused()) openTab(navigation, REPRESENTATIVES_HOME_TAB)
    })

  return {
    welcomeMessage,
    onWelcomeMessageChange: draft.change,
    onCancel: () => safelyGoBack(navigation),
    onSave: () => runOnce(save),
    saveEnabled: isChanged && !saving,
    saving,
  }
}

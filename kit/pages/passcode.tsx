/*
 * Shows the passcode screen in its normal, wrong and locked states. The state comes from the query
 * string, read once when the module loads, while the typed digits are kept in the component.
 */
import {useState} from 'react'

import {FormView} from '@/components/form-view'
import {noOps} from '@/core/async/do-nothing'
import {useTranslate} from '@/core/translate'
import {FocusedScreen} from '../FocusedScreen'

/** ?state=wrong and ?state=locked show the other two. */
const state = new URLSearchParams(location.search).get('state')

export default function Passcode() {
  const translate = useTranslate()
  // In the wrong state the error shows only while this is empty, so the first typed digit hides it
  // and deleting everything brings it back.
  const [passcode, setPasscode] = useState('')
  // Locking both blanks the field and makes it uneditable.
  const isLocked = state === 'locked'

  return (
    <FocusedScreen>
      <FormView>
        <FormView.Header leftTitle="Logout" onBack={noOps} />
        <FormView.ScrollContent keyboardShouldPersistTaps="handled">
          <FormView.Title>
            {translate('LOGIN_ENTER_PASSCODE_TITLE_WITH_NAME', {name: 'Amira'})}
          </FormView.Title>
          <FormView.PasscodeInput
            passcode={isLocked ? '' : passcode}
            setPasscode={setPasscode}
            editable={!isLocked}
            error={state === 'wrong' && !passcode ? 'The PIN-code do not match. Try again.' : ''}
            info="You have entered incorrect PIN-code. 4 attempts left before your account will be temporarily locked."
          />
          <FormView.Link onPress={noOps}>
            {translate('LOGIN_ENTER_PASSCODE_FORGOT_LABEL')}
          </FormView.Link>
        </FormView.ScrollContent>
      </FormView>
    </FocusedScreen>
  )
}

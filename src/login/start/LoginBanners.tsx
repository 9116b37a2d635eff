import {SystemMessage} from '@/components/overlays/SystemMessage'
import {SafeAreaTop} from '@/components/safe-area'
import * as keys from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'

const messages = [
  {
    messageKey: keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_RESET_INFO,
    text: 'LOGIN_ENTER_PASSCODE_RESET_PASSCODE_INFO_MESSAGE',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_SERVICE_UNAVAILABLE,
    text: 'SERVICE_UNAVAILABLE_MESSAGE',
    info: true,
    // Until somebody presses "Log In".
    dissolveAfter: 0,
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
    text: 'SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR',
    error: true,
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR,
    text: 'LOGIN_ENTER_PASSCODE_NO_ORGANIZATION_ERROR',
    error: true,
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR,
    text: 'LOGIN_ENTER_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR',
    error: true,
  },
]

/** Why somebody is back at the start screen. */
export function LoginBanners() {
  const translate = useTranslate()
  return messages.map(({text, ...message}) => (
    <SystemMessage
      key={text}
      {...message}
      message={translate(text)}
      customHeaderTop={SafeAreaTop}
    />
  ))
}

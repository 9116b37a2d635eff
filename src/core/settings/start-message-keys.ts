// What the first load raises. The other keys come with later screens, so that it stays small.

export const SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR = 'enter-passcode-general-error'
export const SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR =
  'create-passcode-no-organization-error'
export const SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR =
  'create-passcode-no-active-organization-error'
export const SYSTEM_MESSAGE_SERVICE_UNAVAILABLE = 'service-unavailable'

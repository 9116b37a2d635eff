import {getBaseProperties} from '@/backend/analytics/device-properties'
import {providePassCodeToken} from './access-token'

export const getAuthorizationHeader = () => {
  const token = providePassCodeToken()
  return token ? `Bearer ${token}` : undefined
}

// A phone's model may be written in its maker's language, but a header may hold ASCII only: the request would fail.
const toHeaderText = (value: string) => value.replace(/[^ -~]/gu, '?')

export const getExtraHeaders = () => {
  const {DeviceType, DeviceVersion, DeviceModel} = getBaseProperties()
  return {
    'X-Forwarded-device-type': DeviceType,
    'X-Forwarded-device-version': toHeaderText(DeviceVersion),
    'X-Forwarded-device-model': toHeaderText(DeviceModel),
  }
}

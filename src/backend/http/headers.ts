import {getBaseProperties} from '@/backend/analytics/device-properties'
import {providePassCodeToken} from './access-token'

export const getAuthorizationHeader = () => {
  const token = providePassCodeToken()
  return token ? `Bearer ${token}` : undefined
}

// People name their phones in their own language, but a header may hold ASCII only: the request would fail.
const toHeaderText = (value: string) => value.replace(/[^ -~]/gu, '?')

export const getExtraHeaders = () => {
  const {DeviceType, DeviceVersion, DeviceModel} = getBaseProperties()
  return {
    'X-Forwarded-device-type': DeviceType,
    'X-Forwarded-device-version': toHeaderText(DeviceVersion),
    'X-Forwarded-device-model': toHeaderText(DeviceModel),
  }
}

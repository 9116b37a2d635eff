import {Platform} from 'react-native'

import {appVersion} from '@/core/device/app-version'
import {device} from '@/core/device/device'
import {isIOS} from '@/core/device/platform'

/** What every analytics report tells about the device and the app. */
export const getBaseProperties = () => ({
  DeviceType: Platform.OS,
  DeviceVersion: device.osVersion ?? device.deviceName ?? 'NOT_FOUND',
  DeviceModel: (isIOS ? device.modelName : device.deviceName) ?? 'NOT_FOUND',
  AppVersion: appVersion || 'N/A',
  ReleaseChannel: 'ejected',
  SdkVersion: '40',
})

import {Platform} from 'react-native'

import {appVersion} from '@/core/device/app-version'
import {device} from '@/core/device/device'

/** What every analytics report tells about the device and the app. Never the phone's own name, which is often its owner's. */
export const getBaseProperties = () => ({
  DeviceType: Platform.OS,
  DeviceVersion: device.osVersion ?? 'NOT_FOUND',
  DeviceModel: device.modelName ?? 'NOT_FOUND',
  AppVersion: appVersion || 'N/A',
  ReleaseChannel: 'ejected',
  SdkVersion: '40',
})

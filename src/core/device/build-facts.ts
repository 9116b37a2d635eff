import {Platform} from 'react-native'

import {device} from './device'
import {isWeb} from './platform'

/** The commit that the app was built from. */
export const BUILD_REVISION = process.env.EXPO_PUBLIC_REVISION ?? ''

export const deviceModel = device.modelName ?? ''

export const systemVersion = isWeb ? navigator.userAgent : String(Platform.Version)

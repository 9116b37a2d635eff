import type {ExpoConfig} from 'expo/config'

import {version} from './package.json'

const config: ExpoConfig = {
  name: 'Zuvo',
  slug: 'zuvo',
  version,
  scheme: 'zuvo',
  orientation: 'default',
  userInterfaceStyle: 'light',
  web: {bundler: 'metro', output: 'single'},
  plugins: [
    [
      'expo-image-picker',
      {
        photosPermission: 'Zuvo shows your photos so that you can choose one for your profile.',
        cameraPermission: false,
        microphonePermission: false,
      },
    ],
  ],
  ios: {
    bundleIdentifier: 'example.zuvo.app',
    infoPlist: {
      NSContactsUsageDescription: 'Zuvo shows your contacts so that you can choose whom to invite.',
    },
  },
  android: {
    package: 'example.zuvo.app',
    permissions: ['android.permission.READ_CONTACTS'],
    // The contacts library asks for it, but the app never changes the address book.
    blockedPermissions: ['android.permission.WRITE_CONTACTS'],
  },
}

export default config

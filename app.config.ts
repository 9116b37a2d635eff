import type {ExpoConfig} from 'expo/config'

import {version} from './package.json'

const pink = '#FACECF'
const blue = '#1360cc'

const cameraPermission = 'Zuvo uses the camera so that others see you in video calls.'
const microphonePermission = 'Zuvo uses the microphone so that others hear you in video calls.'

// The files in phone/ are examples: a deployment puts those of its own push project in their place.
const config: ExpoConfig = {
  name: 'Zuvo',
  slug: 'zuvo',
  version,
  scheme: 'zuvo',
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './phone/app-icon.png',
  web: {bundler: 'metro', output: 'single'},
  ios: {
    bundleIdentifier: 'example.zuvo.app',
    googleServicesFile: './phone/GoogleService-Info.plist',
    infoPlist: {
      NSContactsUsageDescription: 'Zuvo shows your contacts so that you can choose whom to invite.',
    },
  },
  android: {
    package: 'example.zuvo.app',
    googleServicesFile: './phone/google-services.json',
    adaptiveIcon: {
      foregroundImage: './phone/adaptive-foreground.png',
      backgroundImage: './phone/adaptive-background.png',
      monochromeImage: './phone/adaptive-monochrome.png',
    },
    permissions: [
      'android.permission.READ_CONTACTS',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      // Calls find the way of the sound to loudspeakers and headsets.
      'android.permission.MODIFY_AUDIO_SETTINGS',
      'android.permission.ACCESS_NETWORK_STATE',
      'android.permission.BLUETOOTH',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.BROADCAST_STICKY',
    ],
    // Libraries ask for these, but the app never changes the address book, and calls do without the others.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.READ_PHONE_STATE',
      'android.permission.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
    ],
  },
  plugins: [
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBMessaging', 'RNFBCrashlytics'],
        },
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission:
          'Zuvo shows your photos and videos so that you can choose one to send or for your profile.',
        cameraPermission,
        microphonePermission,
      },
    ],
    ['expo-camera', {cameraPermission, microphonePermission, barcodeScannerEnabled: false}],
    './phone/with-animation-pictures.js',
    'expo-font',
    'expo-localization',
    'expo-secure-store',
    'expo-web-browser',
    ['expo-notifications', {icon: './phone/notification-icon.png', color: blue}],
    [
      'expo-splash-screen',
      {image: './phone/splash-icon.png', imageWidth: 200, backgroundColor: pink},
    ],
  ],
}

export default config

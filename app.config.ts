import type {ExpoConfig} from 'expo/config'

import {version} from './package.json'
import questions from './phone/permission-questions.json'
import linkHosts from './src/core/settings/link-hosts.json'

const pink = '#FACECF'
const blue = '#1360cc'

/** What iPhones ask before they let the app use something, by the system's names. */
const toPlist = ({camera, microphone, photos, contacts}: typeof questions.en) => ({
  NSCameraUsageDescription: camera,
  NSMicrophoneUsageDescription: microphone,
  NSPhotoLibraryUsageDescription: photos,
  NSContactsUsageDescription: contacts,
})

const {app, meetings} = linkHosts
const hosts = [...app, process.env.ZUVO_ENV === 'staging' ? meetings.staging : meetings.production]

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
  locales: Object.fromEntries(
    Object.entries(questions).map(([language, texts]) => [language, {ios: toPlist(texts)}]),
  ),
  ios: {
    bundleIdentifier: 'example.zuvo.app',
    googleServicesFile: './phone/GoogleService-Info.plist',
    associatedDomains: hosts.map(host => `applinks:${host}`),
    infoPlist: {
      ...toPlist(questions.en),
      // Calls go on with the phone locked or another app in front.
      UIBackgroundModes: ['audio'],
    },
  },
  android: {
    package: 'example.zuvo.app',
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: hosts.map(host => ({scheme: 'https', host})),
      },
    ],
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
    // Libraries ask for these, but the app never changes the address book, and does without the others.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.READ_PHONE_STATE',
      'android.permission.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  plugins: [
    // Before the push service's own, which otherwise leaves the colour in two manifests that then don't merge.
    ['expo-notifications', {icon: './phone/notification-icon.png', color: blue}],
    // Its Swift packages don't go with static frameworks.
    ['@react-native-firebase/app', {ios: {disableSPM: true}}],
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
    'expo-image-picker',
    ['expo-camera', {barcodeScannerEnabled: false}],
    './phone/with-animation-pictures.js',
    'expo-font',
    ['expo-localization', {supportedLocales: {ios: Object.keys(questions)}}],
    ['expo-secure-store', {faceIDPermission: false}],
    'expo-system-ui',
    'expo-web-browser',
    [
      'expo-splash-screen',
      {image: './phone/splash-icon.png', imageWidth: 200, backgroundColor: pink},
    ],
  ],
}

export default config

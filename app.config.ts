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
  ios: {bundleIdentifier: 'example.zuvo.app'},
  android: {package: 'example.zuvo.app'},
}

export default config

import type {ExpoConfig} from 'expo/config'

const environments = ['production', 'staging', 'development']

const environment = process.env.ZUVO_ENV || 'production'
// The table of addresses has no row for another name, so a mistyped one must stop the build.
if (!environments.includes(environment)) {
  throw new Error(`ZUVO_ENV is "${environment}", but must be one of ${environments.join(', ')}`)
}

const config: ExpoConfig = {
  name: 'Zuvo',
  slug: 'zuvo',
  version: '1.0.0',
  scheme: 'zuvo',
  orientation: 'default',
  userInterfaceStyle: 'light',
  extra: {ZUVO_ENV: environment, DISABLE_TRACKING: process.env.DISABLE_TRACKING},
  web: {bundler: 'metro', output: 'single'},
  ios: {bundleIdentifier: 'example.zuvo.app'},
  android: {package: 'example.zuvo.app'},
}

export default config

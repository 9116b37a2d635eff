import {store} from '@/backend/test-backend'
import {selectAppLocalSettings, selectUserLocalSettings} from '@/state/local-settings'
import {updateSession} from '@/state/login-state'
import {resetApp} from '@/state/store/root-reducer'
import {
  getAppLocalSetting,
  getLocalSetting,
  importUserLocalSettingsToRedux,
  updateAppLocalSetting,
  updateUserLocalSetting,
} from './local-settings'

beforeEach(() => {
  localStorage.removeItem('localSettings')
  store.dispatch(resetApp())
})

test('writes that overlap all land, in storage and store', async () => {
  await Promise.all([
    updateAppLocalSetting('onboarding-funnel-id', 'funnel'),
    updateAppLocalSetting('guest-name', 'Anna'),
    updateAppLocalSetting('pin-creation-in-progress', true),
  ])
  expect(await getAppLocalSetting('onboarding-funnel-id')).toBe('funnel')
  expect(await getAppLocalSetting('guest-name')).toBe('Anna')
  expect(selectAppLocalSettings(store.getState())['pin-creation-in-progress']).toBe(true)
})

test('everybody on a device has settings of their own', async () => {
  store.dispatch(updateSession({userUuid: 'anna'}))
  await updateUserLocalSetting('patient-onboarding-completed', true)

  store.dispatch(resetApp())
  store.dispatch(updateSession({userUuid: 'ben'}))
  await importUserLocalSettingsToRedux()

  expect(selectUserLocalSettings(store.getState())['patient-onboarding-completed']).toBe(false)
  expect(await getLocalSetting('anna', 'patient-onboarding-completed')).toBe(true)
})

test('without a signed-in user nothing is written, and unreadable settings count as none', async () => {
  await updateUserLocalSetting('patient-onboarding-completed', true)
  expect(localStorage.getItem('localSettings')).toBeNull()

  localStorage.setItem('localSettings', '{broken')
  expect(await getAppLocalSetting('pin-creation-in-progress')).toBe(false)
  await updateAppLocalSetting('guest-name', 'Anna')
  expect(await getAppLocalSetting('guest-name')).toBe('Anna')
})

import {updateAppLocalSetting} from '@/backend/session/local-settings'
import {newUuid} from '@/core/device/new-uuid'
import {selectAppLocalSettings} from '@/state/local-settings'
import {getState} from '@/state/store/store-access'

/** Ties the steps of one person's onboarding together in the analytics. */
export const createFunnelId = () => {
  const state = getState()
  if (!state || selectAppLocalSettings(state)['onboarding-funnel-id']) return
  updateAppLocalSetting('onboarding-funnel-id', newUuid())
}

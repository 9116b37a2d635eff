/*
 * Adds the moves between screens to the shared calendar settings controls for one step of the
 * clinic page. Going on and setting up later take the same path: `run` wraps the whole action,
 * `attempt` gets the key of the save error message, and the preview opens once saving is done.
 * They differ only in what is saved first.
 */
import {useCalendarSettingsControls} from '@/components/calendar-settings'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR} from '@/core/settings/system-message-keys'
import {
  isInsideOnboardingFlow,
  onboardingParameter,
} from '@/home/clinic-page/inside-onboarding-flow'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVES_CLINIC_PAGE,
  REPRESENTATIVES_CLINIC_PAGE_PREVIEW,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'

export const useOnboardingStepCalendarSettings = ({navigation, route}: ScreenProps) => {
  const attempt = useAttempt()
  const {save, saveDisabledBooking, dirty, ...controls} = useCalendarSettingsControls({navigation})
  const [, run] = useBusy()
  const insideOnboardingFlow = isInsideOnboardingFlow(route)

  /** As a stack of its own above this step, so that one can come back from the preview. */
  const openPreview = () =>
    navigation.push(REPRESENTATIVES_CLINIC_PAGE, {
      screen: REPRESENTATIVES_CLINIC_PAGE_PREVIEW,
      params: onboardingParameter(insideOnboardingFlow),
    })

  // Saving is awaited before the preview opens, so a rejected save never leads on. The focus is
  // checked afterwards because the person may have left this screen while the save was under way.
  const leadOnAfter = (saving?: () => Promise<void>) =>
    attempt(SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR, async () => {
      await saving?.()
      if (navigation.isFocused()) openPreview()
    })

  // Outside the guided flow an empty choice of days is accepted; inside it, `canGoOn` needs at
  // least one.
  return {
    ...controls,
    insideOnboardingFlow,
    // A new clinic begins with no day picked. Whoever wants none has "Set up later".
    canGoOn: controls.isLoaded && (!insideOnboardingFlow || controls.pickedDays.length > 0),
    // Unchanged settings are not saved again; the preview opens straight away.
    handleNext: () => run(() => leadOnAfter(dirty ? save : undefined)),
    // This save doesn't depend on `dirty`, as booking has to be recorded as disabled even when no
    // control was touched.
    handleSetupLater: () => run(() => leadOnAfter(saveDisabledBooking)),
    handleBack: () => safelyGoBack(navigation),
  }
}

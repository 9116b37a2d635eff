/*
 * Adds saving, leaving and the questions around them to the controls of the booking hours. A save
 * first counts the meetings it affects: with none it goes ahead, otherwise it waits for an OK.
 * Once the hours are stored, the screen closes and a message says so. Leaving with changes brings
 * up a question, whose save button takes the same way through onSave.
 */
import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {useCalendarSettingsControls} from '@/components/calendar-settings'
import {alertService} from '@/components/overlays/alert-service'
import {useAttempt} from '@/components/overlays/useAttempt'
import {timeout} from '@/core/async/timeout'
import {useIsMounted} from '@/core/async/useIsMounted'
import {
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import {useIsHere} from '@/navigation/useIsHere'
import {selectOrganization} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export const useCalendarSettings = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  // These three stay in here and the other controls go to the screen, which therefore gets no way
  // to save that skips the check of the meetings.
  const {validateAffectedMeetings, save, dirty, ...controls} = useCalendarSettingsControls({
    navigation,
  })
  const attempt = useAttempt()
  const isHere = useIsHere()
  const isMounted = useIsMounted()
  const {initialEditionPending, digitalClinicEditable} = useSelector(selectOrganization)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens, or one could never come back to it
  useEffect(() => {
    // Both must hold: a first edition still pending does not lead to the clinic page if that page
    // cannot be edited.
    if (initialEditionPending && digitalClinicEditable) {
      navigation.navigate(REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE)
    }
  }, [])

  const saveAndDismiss = () =>
    attempt(SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR, async () => {
      // If this rejects, the rest is skipped, so nobody is sent back or told that the hours were
      // updated.
      await save()
      // Somebody can leave during the request or this half second, which is why isHere is asked
      // afterwards and not before.
      await timeout(500)
      // Whoever has gone on sees to something else by now.
      if (!isHere()) return
      safelyGoBack(navigation)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED))
    })

  /** They stay booked: the professional sees to them in the list. */
  const confirmOffTimeslotMeetings = (count: number) =>
    alertService(
      {
        message: translate('CALENDAR_SETTINGS_KEEP_MEETINGS_CONFIRMATION_TITLE', {count}),
        buttons: [{text: translate('GENERIC_OK'), onPress: saveAndDismiss}],
        options: {cancelable: false},
      },
      dispatch,
    )

  const onSave = () =>
    attempt(SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR, async () => {
      // The answer can arrive after the screen is gone, so isMounted has to be read after this
      // await. Going on regardless would save hours that were discarded.
      const count = await validateAffectedMeetings()
      // Meanwhile somebody may have chosen to discard them.
      if (!isMounted.current) return
      // With a count of 2 the question comes up and nothing is saved before its OK is pressed;
      // with 0 the save starts at once.
      if (count > 0) confirmOffTimeslotMeetings(count)
      else await saveAndDismiss()
    })

  const confirmDiscard = (leave: () => void) =>
    alertService(
      {
        title: translate('CALENDAR_SETTINGS_DISCARD_CONFIRMATION_TITLE'),
        message: translate('CALENDAR_SETTINGS_DISCARD_CONFIRMATION_BODY'),
        buttons: [
          {
            text: translate('CALENDAR_SETTINGS_CONFIRMATION_DISCARD_BUTTON'),
            style: 'destructive',
            onPress: leave,
          },
          {text: translate('CALENDAR_SETTINGS_CONFIRMATION_SAVE_BUTTON'), onPress: onSave},
        ],
        options: {cancelable: false},
      },
      dispatch,
    )
  // The removal is handed to confirmDiscard as leave, which is called by the discard button alone.
  // The save button does not call it: saveAndDismiss goes back by itself once the hours are
  // stored.
  useHeldRemoval(() => dirty, confirmDiscard)

  return {...controls, onSave}
}

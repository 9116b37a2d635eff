/*
 * Holds the editing state for the booking hours and connects it to the server. On mount the
 * settings are fetched and their rule is split into days and hours for the pickers; the rule
 * itself is kept, because saving and checking build the new one from it. Edits stay local and mark
 * the state as dirty until a save succeeds. If loading fails, a message is shown and the screen is
 * left after a delay.
 */
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {
  fetchCalendarSettings,
  updateCalendarSettings,
  validateCalendarSettings,
} from '@/backend/meetings/calendar-settings'
import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {SYSTEM_MESSAGE_DEFAULT_TIMEOUT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {selectCalendarSettings} from '@/state/calendar-settings'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {
  createRRule,
  createRRuleString,
  parseRRule,
  type RecurrenceRule,
  readRRuleString,
} from './booking-rule'
import {type DayOfWeek, workdays} from './day-of-week'

const defaultRule =
  'FREQ=HOURLY;INTERVAL=1;WKST=MO;BYDAY=MO,TU,WE,TH,FR;BYHOUR=9,10,11,12,13,14,15,16,17;BYMINUTE=0;BYSECOND=0'

/**
 * Shown until the settings are there, and also when booking is turned off on the server.
 */
const officeHours = {startHour: 9, endHour: 17}

/** The hours in which patients can book the signed-in professional: edited here, checked and saved on the server. */
export const useCalendarSettingsControls = ({navigation}: {navigation: Navigation}) => {
  const dispatch = useDispatch<Dispatch>()
  const organizationId = useSelector(selectOrganizationUuid)
  const representativeId = useSelector(selectUserUuid)
  const stored = useSelector(selectCalendarSettings)

  const [open, setOpen] = useState({...officeHours, pickedDays: workdays})
  const [bookingEnabled, setBookingEnabled] = useState(true)
  // Stays undefined until loading succeeds, which is what isLoaded reports. Saving and validating
  // assert that it is set.
  const [loadedRule, setLoadedRule] = useState<RecurrenceRule>()
  const [dirty, setDirty] = useState(false)
  const [loading, setLoading] = useState(true)
  const [hasFailed, setFailed] = useState(false)

  // Asserts only when called, so a missing id doesn't break the render. While loading, the error
  // ends up in the catch of initData.
  const getOwner = () => ({
    organizationId: assertNonNull(organizationId),
    representativeId: assertNonNull(representativeId, 'No user id available'),
  })

  const initData = async () => {
    try {
      // Another device may have changed them since the start of the app: its days would come back with the next change.
      const settings = assertNonNull((await fetchCalendarSettings(dispatch, getOwner())) ?? stored)
      const rule = readRRuleString(settings.rrule ?? defaultRule)
      // With booking off the picked days are empty, whatever the rule says. A rule that can't be
      // parsed throws here, before any of the three states is set.
      setOpen(settings.enabled ? parseRRule(rule) : {...officeHours, pickedDays: []})
      setBookingEnabled(settings.enabled)
      setLoadedRule(rule)
    } catch (error) {
      logger.info(`Could not read the calendar settings: ${error}`)
      setFailed(true)
    }
    setLoading(false)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is stored later must not undo what is being edited
  useEffect(() => {
    initData()
  }, [])

  // The cleanup stops the timer when the screen is left earlier, as it would otherwise go back a
  // second time.
  useEffect(() => {
    if (!hasFailed) return
    dispatch(showSystemMessage(SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR))
    const timer = setTimeout(() => safelyGoBack(navigation), SYSTEM_MESSAGE_DEFAULT_TIMEOUT)
    return () => clearTimeout(timer)
  }, [dispatch, navigation, hasFailed])

  /** Hands the edited rule to a call about the signed-in professional's calendar. */
  const withRule = async <Result>(
    rule: RecurrenceRule,
    call: (owner: ReturnType<typeof getOwner>, rrule: string) => Promise<Result>,
  ) => {
    // Both values are made before loading is set, so an error in them can't leave the controls in
    // the loading state. Errors of the call itself reach the caller after the finally block has
    // reset it.
    const owner = getOwner()
    const rrule = createRRuleString(rule)
    logger.info(`producing rrule string ${rrule}`)
    setLoading(true)
    try {
      return await call(owner, rrule)
    } finally {
      setLoading(false)
    }
  }

  // Takes the flag as an argument, so that booking can be saved as disabled without first changing
  // the state.
  const saveData = async (enabled: boolean) => {
    const rule = createRRule(
      open,
      assertNonNull(loadedRule, 'save without loading calendar settings'),
    )
    await withRule(rule, (owner, rrule) =>
      updateCalendarSettings(dispatch, {
        ...owner,
        calendarSettings: {enabled, rrule, cancelMeetingsOutSideOfNewSettings: false},
      }),
    )
    // Reached only if the update didn't reject; otherwise the edits stay dirty and can be saved
    // again. The saved rule then becomes the one with which the next edit is compared.
    setDirty(false)
    setLoadedRule(rule)
  }

  return {
    ...open,
    bookingEnabled,
    isLoaded: Boolean(loadedRule),
    dirty,
    loading,
    saveEnabled: !loading && dirty,

    onTimeRangeChange(startHour: number, endHour: number) {
      setOpen({...open, startHour, endHour})
      // While booking is off, new hours alone are nothing to save. They stay in the state and go
      // along once days are picked.
      if (bookingEnabled) setDirty(true)
    },
    onWeekdayPickerChange(pickedDays: DayOfWeek[]) {
      setOpen({...open, pickedDays})
      // No picked day means no booking: unticking the last one turns it off, ticking one turns it
      // on again.
      setBookingEnabled(pickedDays.length > 0)
      setDirty(true)
    },
    onBookingEnabledChange(enabled: boolean) {
      // Turning booking on picks Monday to Friday, not the days picked before; the hours stay as
      // they are.
      setOpen({...open, pickedDays: enabled ? workdays : []})
      setBookingEnabled(enabled)
      setDirty(true)
    },
    onCancel: () => safelyGoBack(navigation),

    /** Counts the booked appointments that lie outside of what is picked. */
    async validateAffectedMeetings() {
      const rule = createRRule(
        open,
        assertNonNull(loadedRule, 'validation without loading calendar settings'),
      )
      // An answer without a count is taken as 0 affected appointments.
      const {count = 0} = await withRule(rule, (owner, rrule) =>
        validateCalendarSettings({...owner, calendarSettings: {enabled: bookingEnabled, rrule}}),
      )
      return count
    },
    save: () => saveData(bookingEnabled),
    saveDisabledBooking: () => saveData(false),
  }
}

/*
 * Holds the state behind the list of appointments and hands the screen one object with data and
 * actions. useMeetings polls while the screen has focus, useTutorial keeps the step of the two
 * hints, and useScheduledMeetings joins them, turning the appointments into rows and adding the
 * navigation. The number of loaded appointments also feeds the tutorial, so no hint appears before
 * there is something to point at.
 */
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useMemo, useState} from 'react'
import {useSelector} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {askInOrder} from '@/backend/guards/answer-order'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {getMyMeetings} from '@/backend/meetings/meetings'
import {updateUserLocalSetting} from '@/backend/session/local-settings'
import {useInterval} from '@/core/async/useInterval'
import {POLLING_INTERVAL_MEETINGS} from '@/core/settings/constants'
import {useTranslate} from '@/core/translate'
import {
  MEETING_CALL,
  REPRESENTATIVE_MEETINGS_DETAILS,
  REPRESENTATIVES_CALENDAR_SETTINGS,
} from '@/navigation/route-names'
import {startMeetingCreation} from '@/navigation/start-meeting-creation'
import type {ScreenProps} from '@/navigation/types'
import {selectActionModalState} from '@/state/action-modal'
import {selectLocalSettingsMeetingListTutorialDisplayed} from '@/state/local-settings'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {isOngoing} from '../meeting-facts'
import {mapMeetingsToListItems, sortMeetings} from './list-items'

/** The professional's appointments, loaded whenever the list comes to the front and every minute while it is there. */
const useMeetings = () => {
  const userId = useSelector(selectUserUuid)
  const organizationId = useSelector(selectOrganizationUuid)
  const isFocused = useIsFocused()
  const [meetings, setMeetings] = useState<Meeting[]>()
  const [hasFailed, setFailed] = useState(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another workspace has appointments of its own
  useEffect(() => {
    // Undefined and not an empty array, so that the screen goes back to its spinner instead of
    // claiming that there are no appointments.
    setMeetings(undefined)
    setFailed(false)
  }, [organizationId])

  const fetchMeetings = async () => {
    if (!userId || !organizationId) return
    // Taken before the request goes out and consulted after the answer has come; an answer that
    // isn't the newest is dropped.
    const isNewest = askInOrder()
    try {
      const loaded = await withOrganizationInvariant(
        getMyMeetings({tokenSubject: userId, organizationUuid: organizationId}),
      )
      if (isNewest('appointments')) setMeetings(loaded)
    } catch (error) {
      // A violated invariant passes in silence and leaves the state as it was. Other errors raise
      // the flag, which the screen heeds only while it has no list.
      if (!isViolatedInvariantError(error)) setFailed(true)
    }
  }
  useInterval(
    () => {
      if (isFocused) fetchMeetings()
    },
    POLLING_INTERVAL_MEETINGS,
    [organizationId, userId, isFocused],
  )

  return {meetings, hasFailed, fetchMeetings}
}

/** Two hints for whoever sees appointments here for the first time. Left half-way, they begin anew. */
const useTutorial = (hasMeetings: boolean) => {
  const isFocused = useIsFocused()
  const isDone = useSelector(selectLocalSettingsMeetingListTutorialDisplayed)
  const isActionModalOpen = Boolean(useSelector(selectActionModalState).dialog)
  const [step, setStep] = useState<'list' | 'meeting' | 'finished'>('list')

  useEffect(() => {
    if (!isFocused) setStep('list')
  }, [isFocused])

  // An open action dialog hides the step without resetting it, so the same hint comes back when
  // the dialog closes.
  return {
    tutorialStep: hasMeetings && isFocused && !isDone && !isActionModalOpen ? step : undefined,
    showMeetingTutorial: () => setStep('meeting'),
    finishTutorial() {
      // Ends the hints at once, whenever the stored setting may reach the selector.
      setStep('finished')
      updateUserLocalSetting('meeting-list-tutorial-displayed', true)
    },
  }
}

export const useScheduledMeetings = ({navigation}: ScreenProps) => {
  const translate = useTranslate()
  const {meetings, ...loading} = useMeetings()
  // Sorts and groups again only for new meetings or another translate function; undefined stays
  // undefined.
  const meetingListItems = useMemo(
    () => meetings && mapMeetingsToListItems(sortMeetings(meetings), translate),
    [meetings, translate],
  )

  return {
    ...loading,
    /** None before the first answer. */
    meetingListItems,
    ...useTutorial(Boolean(meetings?.length)),
    onMeetingActivated(meeting: Meeting) {
      const route = isOngoing(meeting) ? MEETING_CALL : REPRESENTATIVE_MEETINGS_DETAILS
      navigation.navigate(route, {meetingId: meeting.id})
    },
    goToNewMeeting: () => startMeetingCreation(navigation),
    goToCalendarSettings: () => navigation.navigate(REPRESENTATIVES_CALENDAR_SETTINGS),
  }
}

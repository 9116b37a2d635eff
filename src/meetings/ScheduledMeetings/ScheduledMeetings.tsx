/*
 * Puts a header, a button for a new meeting and the list of appointments on one screen. One call
 * of useScheduledMeetings gives both the data and the actions: the header and the button take
 * their navigation from it, and its whole result is spread into Content, which chooses between
 * spinner, retry, hint and list. While the list is shown, tutorialStep decides which of two
 * spotlights lies over it, and the callbacks of the same hook move that step on.
 */
import CalendarCog from 'lucide-react-native/icons/calendar-cog'
import Plus from 'lucide-react-native/icons/plus'
import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {CalendarUpdatedBanner} from '@/components/calendar-settings/CalendarUpdatedBanner'
import {Button} from '@/components/controls/Button'
import {
  EducationalText,
  EducationalTextDirection,
  EducationalTextTheme,
} from '@/components/EducationalText'
import {Header} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {isMobileWeb} from '@/core/device/platform'
import {formatOrganizationName} from '@/core/text/organization-name'
import {LightGrey} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganization} from '@/state/organization'
import {NoMeetingsHere} from '../NoMeetingsHere'
import {MeetingList} from './MeetingList'
import {Spotlight} from './Spotlight'
import {useScheduledMeetings} from './useScheduledMeetings'

/**
 * Derived from the hook, so that a field added or renamed there reaches Content's props without a
 * second declaration.
 */
type List = ReturnType<typeof useScheduledMeetings>

/** The professional's video appointments in this workspace. */
export function ScheduledMeetings(props: ScreenProps) {
  const list = useScheduledMeetings(props)
  const {name, disabledFeatures} = useSelector(selectOrganization)
  const translate = useTranslate()

  return (
    <View style={styles.screen}>
      <Header
        showOrgSwitcher
        title={formatOrganizationName(name, translate)}
        rightIcon={disabledFeatures?.includes('BOOKING_MODULE') ? undefined : CalendarCog}
        rightLabel={translate('CALENDAR_SETTINGS_TITLE')}
        rightOnPress={list.goToCalendarSettings}
      />
      <CalendarUpdatedBanner />
      <View style={styles.column}>
        <View style={styles.newMeeting}>
          <Button
            text={translate('SCHEDULED_MEETINGS_NEW_BUTTON')}
            icon={Plus}
            buttonStyle="primary-color"
            size="large"
            wideButton
            disabled={isMobileWeb}
            onPress={list.goToNewMeeting}
          />
        </View>
        <Content {...list} />
      </View>
    </View>
  )
}

function Content({meetingListItems, hasFailed, fetchMeetings, ...list}: List) {
  const translate = useTranslate()
  // MeetingList attaches both refs, and the spotlight of the current step measures one of them to
  // find its place.
  const wholeList = useRef<View>(null)
  const firstMeeting = useRef<View>(null)

  // Missing items mean that nothing has been loaded yet, and only then does a failure count: once
  // there is a list, a later poll that fails leaves it on the screen. An empty array is an answer
  // too and gets past this test.
  if (!meetingListItems) return hasFailed ? <TryAgain load={fetchMeetings} /> : <LoadingSpinner />
  if (isMobileWeb) return <NoMeetingsHere />
  if (meetingListItems.length === 0) {
    return (
      <EducationalText
        text={translate('EDUCATIONAL_TEXT_MEETINGS_LIST')}
        theme={EducationalTextTheme.LightBackground}
        direction={EducationalTextDirection.UpArrow}
      />
    )
  }
  // At most one spotlight is rendered, since tutorialStep holds one value. The two stand at
  // different places in the tree, so the second mounts anew and measures its own target.
  return (
    <>
      <MeetingList
        meetingItems={meetingListItems}
        onPress={list.onMeetingActivated}
        listRef={wholeList}
        firstMeetingRef={firstMeeting}
      />
      {list.tutorialStep === 'list' && (
        <Spotlight
          target={wholeList}
          text={translate('SCHEDULED_MEETINGS_TUTORIAL_STEP_MEETING')}
          buttonText={translate('SCHEDULED_MEETINGS_TUTORIAL_NEXT')}
          onStop={list.showMeetingTutorial}
        />
      )}
      {list.tutorialStep === 'meeting' && (
        <Spotlight
          target={firstMeeting}
          text={translate('SCHEDULED_MEETINGS_TUTORIAL_STEP_LIST')}
          buttonText={translate('SCHEDULED_MEETINGS_TUTORIAL_OK')}
          onStop={list.finishTutorial}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
  newMeeting: {
    width: '100%',
    maxWidth: 440 + 2 * SideMargin,
    alignSelf: 'center',
    paddingVertical: 16,
    paddingHorizontal: SideMargin,
  },
})

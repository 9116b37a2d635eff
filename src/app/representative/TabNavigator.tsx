/*
 * Defines the five tabs of a representative: home, patients, meetings, library and colleagues.
 * Three of them are lists, which are wrapped in a ListStack under a route name of their own; home
 * and colleagues are lazy screens used directly. The table joins these with labels and icons, and
 * Tabs draws the bar from it.
 */
import BookOpen from 'lucide-react-native/icons/book-open'
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import House from 'lucide-react-native/icons/house'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Users from 'lucide-react-native/icons/users'
import {ListStack} from '@/app/tabs/ListStack'
import {Tabs, type TabTable} from '@/app/tabs/Tabs'
import {solidBook, solidBubble, solidCalendar, solidHouse, solidUsers} from '@/app/tabs/tab-icons'
import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'
import type {RepresentativeTabs} from '@/navigation/screens'

/**
 * The lazy lists are created once at module level, so that their component types stay the same
 * between renders and React keeps what is mounted.
 */
const ContactsView = lazyScreen(async () => (await import('@/contacts/contacts-view')).ContactsView)
const ScheduledMeetings = lazyScreen(
  async () => (await import('@/meetings/ScheduledMeetings')).ScheduledMeetings,
)
/**
 * The same component as in the individuals' library tab, and under the same route names.
 */
const LibraryTab = lazyScreen(async () => (await import('@/library/LibraryMaster')).LibraryMaster)

/**
 * A component rather than an element, as the table below takes component types. The name given to
 * ListStack is that of the list within the tab, not of the tab itself.
 */
const ContactsStack = () => (
  <ListStack name={routes.REPRESENTATIVES_CONTACT_LIST} list={ContactsView} />
)
const MeetingsStack = () => (
  <ListStack name={routes.REPRESENTATIVE_MEETINGS_LIST} list={ScheduledMeetings} />
)
const RepresentativeLibraryStack = () => (
  <ListStack name={routes.LIBRARY_MASTER} list={LibraryTab} />
)

/**
 * Unread messages are counted on the patients' tab, and the colleagues' tab has no badge, though
 * its testID is mainTabMessages. No tab here sets hidesBadgeWhileOpen, unlike those of
 * individuals. fetchHome imports the home tab and the contacts ahead of time by the same paths, so
 * moving either concerns that list too.
 */
const tabs: TabTable<RepresentativeTabs> = {
  [routes.REPRESENTATIVES_HOME_TAB]: {
    screen: lazyScreen(async () => (await import('@/home/HomeTab')).HomeTab),
    label: 'TAB_BAR_TITLE_HOME',
    testID: 'mainTabHome',
    icon: House,
    openIcon: solidHouse,
    badge: 'homeTabVisitedNotification',
  },
  [routes.REPRESENTATIVES_PATIENTS]: {
    screen: ContactsStack,
    label: 'TAB_BAR_TITLE_PATIENTS',
    testID: 'mainTabPatient',
    icon: Users,
    openIcon: solidUsers,
    badge: 'unreadMessages',
  },
  [routes.REPRESENTATIVE_MEETINGS]: {
    screen: MeetingsStack,
    label: 'TAB_BAR_TITLE_MEETINGS',
    testID: 'mainTabMeetings',
    icon: CalendarDays,
    openIcon: solidCalendar,
  },
  [routes.LIBRARY]: {
    screen: RepresentativeLibraryStack,
    label: 'TAB_BAR_TITLE_POST',
    testID: 'mainTabLibrary',
    icon: BookOpen,
    openIcon: solidBook,
  },
  [routes.REPRESENTATIVES_COLLEAGUES]: {
    screen: lazyScreen(async () => (await import('@/messaging/ColleaguesChat')).ColleaguesChat),
    label: 'TAB_BAR_TITLE_COLLEAGUES',
    testID: 'mainTabMessages',
    icon: MessageCircle,
    openIcon: solidBubble,
  },
}

export const TabNavigator = () => <Tabs tabs={tabs} />

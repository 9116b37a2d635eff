/*
 * Defines the three tabs that an individual sees: messages, library and more. The table gives each
 * tab its screen, label, icons and perhaps a badge, and Tabs draws the bar from it.
 */
import BookOpen from 'lucide-react-native/icons/book-open'
import CircleEllipsis from 'lucide-react-native/icons/circle-ellipsis'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import {ListStack} from '@/app/tabs/ListStack'
import {Tabs, type TabTable} from '@/app/tabs/Tabs'
import {solidBook, solidBubble, solidDots} from '@/app/tabs/tab-icons'
import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'
import type {IndividualTabs} from '@/navigation/screens'

/**
 * Created once, outside any component: made anew in a render, it would be another component type
 * each time, and React would remount the list.
 */
const LibraryMaster = lazyScreen(
  async () => (await import('@/library/LibraryMaster')).LibraryMaster,
)

const LibraryStack = () => <ListStack name={routes.LIBRARY_MASTER} list={LibraryMaster} />

/**
 * fetchHome imports the chat ahead of time by the same path, so a change of the first tab's screen
 * concerns that list too. The library is the one tab without a badge.
 */
const tabs: TabTable<IndividualTabs> = {
  [routes.INDIVIDUALS_MESSAGES]: {
    screen: lazyScreen(async () => (await import('@/messaging/IndividualChat')).IndividualChat),
    label: 'TAB_BAR_TITLE_MESSAGES',
    testID: 'mainTabMessages',
    icon: MessageCircle,
    openIcon: solidBubble,
    badge: 'unreadMessages',
    hidesBadgeWhileOpen: true,
  },
  [routes.LIBRARY]: {
    screen: LibraryStack,
    label: 'TAB_BAR_TITLE_POST',
    testID: 'mainTabLibrary',
    icon: BookOpen,
    openIcon: solidBook,
  },
  [routes.INDIVIDUALS_MORE]: {
    screen: lazyScreen(async () => (await import('@/settings/MoreStack')).MoreStack),
    label: 'TAB_BAR_TITLE_MORE',
    testID: 'mainTabMore',
    icon: CircleEllipsis,
    openIcon: solidDots,
    badge: 'userIdentification',
    hidesBadgeWhileOpen: true,
  },
}

export const TabNavigator = () => <Tabs tabs={tabs} />

/*
 * Maps the route names that belong to individuals to their screens, each fetched when first
 * needed.
 */
import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'
import type {IndividualScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'

/**
 * The home route leads to the drawer, which holds the tabs; the tabs' own screens are therefore
 * not listed here.
 */
export const individualRoutes: Routes<IndividualScreens> = {
  [routes.INDIVIDUALS_MEETING_CONFIRMATION]: lazyScreen(
    async () => (await import('@/meetings/MeetingConfirmation')).MeetingConfirmation,
  ),
  [routes.INDIVIDUALS_HOME]: lazyScreen(
    async () => (await import('./SideMenuDrawer')).SideMenuDrawer,
  ),
  [routes.INDIVIDUALS_FORM]: lazyScreen(
    async () => (await import('@/care/IndividualForm')).IndividualForm,
  ),
}

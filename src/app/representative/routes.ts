/*
 * Maps the route names that belong to representatives to their screens, from onboarding through
 * patients, case notes, meetings and tasks to invitations. Each entry wraps its own import in
 * lazyScreen, so the table can be loaded whole without the code of the screens; a screen's module
 * is asked for when it is needed. The home route leads to the drawer with the tabs, whose lists
 * and screens are defined beside the tab bar and not here. What is listed here are the screens
 * reached by a route of their own.
 */
import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'
import type {RepresentativeScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'

/**
 * Each loader picks the named export from its module, as lazyScreen is given a component and not a
 * module; a renamed export has to be renamed here too. The import paths are written out as
 * literals, since a bundler can split off only what it can read in the source. Editing and writing
 * a new case note are two routes with one component, CaseNotesEdit, which therefore serves both
 * cases. MoreStack is a route here, while individuals have it as a tab. The keys are the values of
 * the route constants: if two were equal, the later entry would replace the earlier one.
 */
export const representativeRoutes: Routes<RepresentativeScreens> = {
  [routes.REPRESENTATIVES_ONBOARDING_WELCOME]: lazyScreen(
    async () => (await import('@/login/onboarding/Welcome')).Welcome,
  ),
  [routes.REPRESENTATIVES_ONBOARDING_FILL_DETAILS]: lazyScreen(
    async () => (await import('@/login/onboarding/FillDetails')).FillDetails,
  ),
  [routes.REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE]: lazyScreen(
    async () =>
      (await import('@/home/clinic-page-onboarding/OnboardingStepCreatePage'))
        .OnboardingStepCreatePage,
  ),
  [routes.REPRESENTATIVES_ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS]: lazyScreen(
    async () =>
      (await import('@/home/clinic-page-onboarding/OnboardingStepAddAppointmentSlots'))
        .OnboardingStepAddAppointmentSlots,
  ),
  [routes.REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS]: lazyScreen(
    async () =>
      (await import('@/home/clinic-page-onboarding/OnboardingStepCalendarSettings'))
        .OnboardingStepCalendarSettings,
  ),
  [routes.REPRESENTATIVES_MOBILE_WEB_BLOCK]: lazyScreen(
    async () => (await import('../MobileWebBlock')).MobileWebBlock,
  ),
  [routes.REPRESENTATIVES_HOME]: lazyScreen(
    async () => (await import('./SideMenuDrawer')).SideMenuDrawer,
  ),
  [routes.REPRESENTATIVES_TIPS_ARTICLE_DETAIL]: lazyScreen(
    async () => (await import('@/library/TipsArticleDetail')).TipsArticleDetail,
  ),
  [routes.REPRESENTATIVES_PATIENT_CHAT]: lazyScreen(
    async () => (await import('@/messaging/PatientChat')).PatientChat,
  ),
  [routes.REPRESENTATIVES_PATIENT_INFO]: lazyScreen(
    async () => (await import('@/contacts/PatientInfo')).PatientInfo,
  ),
  [routes.REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES]: lazyScreen(
    async () => (await import('@/contacts/AssignRepresentatives')).AssignRepresentatives,
  ),
  [routes.REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS]: lazyScreen(
    async () =>
      (await import('@/care/scheduled-messages/ScheduleMessageDetails')).ScheduleMessageDetails,
  ),
  [routes.REPRESENTATIVES_PATIENT_REQUESTER]: lazyScreen(
    async () => (await import('@/contacts/PatientRequester')).PatientRequester,
  ),
  [routes.REPRESENTATIVES_ADD_ARTICLE]: lazyScreen(
    async () => (await import('@/library/AddArticleStack')).AddArticleStack,
  ),
  [routes.REPRESENTATIVES_ADD_INDIVIDUAL_PHONE]: lazyScreen(
    async () => (await import('@/contacts/add-patients/AddIndividualPhone')).AddIndividualPhone,
  ),
  [routes.REPRESENTATIVES_INVITED_REPRESENTATIVES]: lazyScreen(
    async () =>
      (await import('@/contacts/colleagues/InvitedRepresentatives')).InvitedRepresentatives,
  ),
  [routes.REPRESENTATIVES_INVITE_REPRESENTATIVE]: lazyScreen(
    async () => (await import('@/contacts/colleagues/InviteRepresentative')).InviteRepresentative,
  ),
  [routes.REPRESENTATIVES_BROADCAST]: lazyScreen(
    async () => (await import('@/messaging/broadcast/BroadcastNavigator')).BroadcastNavigator,
  ),
  [routes.REPRESENTATIVES_FORM]: lazyScreen(
    async () => (await import('@/care/RepresentativeForm')).RepresentativeForm,
  ),
  [routes.REPRESENTATIVES_CASE_NOTES]: lazyScreen(
    async () => (await import('@/care/CaseNotes')).CaseNotes,
  ),
  [routes.REPRESENTATIVES_CASE_NOTES_EDIT]: lazyScreen(
    async () => (await import('@/care/CaseNotes/CaseNotesEdit')).CaseNotesEdit,
  ),
  [routes.REPRESENTATIVES_CASE_NOTES_NEW]: lazyScreen(
    async () => (await import('@/care/CaseNotes/CaseNotesEdit')).CaseNotesEdit,
  ),
  [routes.REPRESENTATIVES_CASE_NOTES_PREVIEW]: lazyScreen(
    async () => (await import('@/care/CaseNotes/CaseNotesPreview')).CaseNotesPreview,
  ),
  [routes.REPRESENTATIVE_MEETINGS_BANNER]: lazyScreen(
    async () => (await import('@/meetings/CreateMeetingBanner')).CreateMeetingBanner,
  ),
  [routes.REPRESENTATIVE_MEETINGS_NEW]: lazyScreen(
    async () => (await import('@/meetings/NewMeeting')).NewMeeting,
  ),
  [routes.REPRESENTATIVE_MEETINGS_DETAILS]: lazyScreen(
    async () => (await import('@/meetings/MeetingDetailsScreen')).MeetingDetailsScreen,
  ),
  [routes.REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS]: lazyScreen(
    async () => (await import('@/meetings/AddParticipants')).AddParticipants,
  ),
  [routes.REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER]: lazyScreen(
    async () => (await import('@/meetings/AddByPhoneNumber')).AddByPhoneNumber,
  ),
  [routes.REPRESENTATIVES_CLINIC_PAGE]: lazyScreen(
    async () => (await import('@/home/clinic-page/ClinicPageStack')).ClinicPageStack,
  ),
  [routes.REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT]: lazyScreen(
    async () => (await import('@/messaging/ZuvoSupportMessages')).ZuvoSupportMessages,
  ),
  [routes.REPRESENTATIVES_MORE]: lazyScreen(
    async () => (await import('@/settings/MoreStack')).MoreStack,
  ),
  [routes.REPRESENTATIVES_ADD_PATIENTS]: lazyScreen(
    async () => (await import('@/contacts/add-patients/ScreenAddPatients')).ScreenAddPatients,
  ),
  [routes.REPRESENTATIVES_EDIT_WELCOME_MESSAGE]: lazyScreen(
    async () => (await import('@/care/EditWelcomeMessage')).EditWelcomeMessage,
  ),
  [routes.REPRESENTATIVES_CALENDAR_SETTINGS]: lazyScreen(
    async () => (await import('@/meetings/CalendarSettings')).CalendarSettings,
  ),
  [routes.REPRESENTATIVES_TASK_LIST]: lazyScreen(
    async () => (await import('@/care/TaskList')).TaskList,
  ),
  [routes.REPRESENTATIVES_TASK_EDIT]: lazyScreen(
    async () => (await import('@/care/TaskEdit')).TaskEdit,
  ),
  [routes.REPRESENTATIVES_TASK_CREATE]: lazyScreen(
    async () => (await import('@/care/TaskCreate')).TaskCreate,
  ),
  [routes.REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE]: lazyScreen(
    async () => (await import('@/contacts/invitation/InviteMessage')).InviteMessage,
  ),
  [routes.REPRESENTATIVES_INVITE_CONTACT_PREVIEW]: lazyScreen(
    async () => (await import('@/contacts/invitation/ScreenPreviewWebView')).ScreenPreviewWebView,
  ),
}

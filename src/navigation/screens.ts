import type {Message} from '@/state/records/message'
import type * as routes from './route-names'

// All screens, grouped as the navigators are, and what each can be told when it is opened. The compiler sees to it that
// each has its component in its navigator's table and its address in linking.ts.

/** For a screen that holds others: which of them to open. */
type Within<Group> = {
  [Name in keyof Group]: {screen: Name; params?: Group[Name]}
}[keyof Group]

export interface LoginScreens {
  [routes.LOGIN]: {
    /** These two are given by other screens, never by a link. */
    phone?: string
    leftMeeting?: string
    /** Knows the guest's name. */
    personalInvitationId?: string
  }
  [routes.LOGIN_ENTER_PHONE_NUMBER]: undefined
  [routes.LOGIN_ENTER_ONE_TIME_PASSWORD]: undefined
  [routes.LOGIN_CREATE_PASSCODE]: undefined
  [routes.LOGIN_REPEAT_PASSCODE]: undefined
  [routes.LOGIN_SET_NAME]: AccountStep
  [routes.LOGIN_SET_EMAIL]: AccountStep
  [routes.LOGIN_SELECT_ROLE]: undefined
  [routes.LOGIN_ENTER_WORKSPACE_CODE]: {invitation?: string}
  /** It may lead on to a call. */
  [routes.LOGIN_ENTER_PASSCODE]: {call?: PublicScreens[typeof routes.MEETING_CALL]}
  [routes.REPRESENTATIVES_SET_WORKSPACE_NAME]: undefined
  [routes.APP_ONBOARDING_SELECT_ROLE]: undefined
  [routes.APP_ONBOARDING_ROLE_PATIENT]: undefined
}

export interface PublicScreens {
  [routes.MEETING_CALL]: {
    meetingId?: string
    /** From the link that a guest has followed. */
    personalInvitationId?: string
    /** Opens the details with the call. */
    showDetails?: boolean
    /** Started from a conversation. */
    isInstantCall?: boolean
    /** Noted by the call itself, on phones. */
    isLetIn?: boolean
  }
  [routes.PATIENT_TRIAGE]: undefined
  [routes.LOGOUT]: undefined
  [routes.FALLBACK_LINKING_REDIRECTER]: undefined
}

/** For everybody who is signed in, in whatever role. */
export interface CommonScreens {
  [routes.LIBRARY_ARTICLE_DETAIL]: {articleItemId?: string}
  [routes.MESSAGE_TEMPLATE_DETAIL]: {message?: Message}
}

export interface IndividualScreens {
  [routes.INDIVIDUALS_MEETING_CONFIRMATION]: undefined
  [routes.INDIVIDUALS_HOME]: Within<{[routes.INDIVIDUALS_TAB_BAR]: Within<IndividualTabs>}>
  [routes.INDIVIDUALS_FORM]: FormLink
}

export interface IndividualTabs {
  [routes.INDIVIDUALS_MESSAGES]: undefined
  [routes.LIBRARY]: Within<LibraryScreens>
  [routes.INDIVIDUALS_MORE]: Within<MoreScreens>
}

export interface RepresentativeScreens {
  [routes.REPRESENTATIVES_ONBOARDING_WELCOME]: undefined
  [routes.REPRESENTATIVES_ONBOARDING_FILL_DETAILS]: undefined
  [routes.REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE]: undefined
  [routes.REPRESENTATIVES_ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS]: OnboardingStep
  [routes.REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS]: OnboardingStep
  [routes.REPRESENTATIVES_MOBILE_WEB_BLOCK]: undefined
  [routes.REPRESENTATIVES_HOME]: Within<{
    [routes.REPRESENTATIVES_TAB_BAR]: Within<RepresentativeTabs>
  }>
  [routes.REPRESENTATIVES_TIPS_ARTICLE_DETAIL]: {type?: string; id?: string | number}
  [routes.REPRESENTATIVES_PATIENT_CHAT]: Conversation
  [routes.REPRESENTATIVES_PATIENT_INFO]: undefined
  [routes.REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES]: undefined
  [routes.REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS]: {scheduleId?: string}
  [routes.REPRESENTATIVES_PATIENT_REQUESTER]: undefined
  [routes.REPRESENTATIVES_ADD_ARTICLE]: Within<ArticleEditorScreens>
  [routes.REPRESENTATIVES_ADD_INDIVIDUAL_PHONE]: undefined
  [routes.REPRESENTATIVES_INVITED_REPRESENTATIVES]: undefined
  [routes.REPRESENTATIVES_INVITE_REPRESENTATIVE]: undefined
  [routes.REPRESENTATIVES_BROADCAST]: Within<BroadcastScreens>
  [routes.REPRESENTATIVES_FORM]: FormLink
  [routes.REPRESENTATIVES_CASE_NOTES]: undefined
  [routes.REPRESENTATIVES_CASE_NOTES_EDIT]: undefined
  [routes.REPRESENTATIVES_CASE_NOTES_NEW]: undefined
  [routes.REPRESENTATIVES_CASE_NOTES_PREVIEW]: {caseNoteId?: string}
  [routes.REPRESENTATIVE_MEETINGS_BANNER]: WithPatient
  [routes.REPRESENTATIVE_MEETINGS_NEW]: WithPatient
  [routes.REPRESENTATIVE_MEETINGS_DETAILS]: {meetingId?: string}
  [routes.REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS]: undefined
  [routes.REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER]: undefined
  [routes.REPRESENTATIVES_CLINIC_PAGE]: Within<ClinicPageScreens>
  [routes.REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT]: Conversation
  [routes.REPRESENTATIVES_MORE]: Within<MoreScreens>
  [routes.REPRESENTATIVES_ADD_PATIENTS]: {
    /** Opens the phone's address book at once. */
    importContacts?: boolean
    /** The people become guests of the appointment that is being made, not patients. */
    addToMeeting?: boolean
  }
  [routes.REPRESENTATIVES_EDIT_WELCOME_MESSAGE]: undefined
  [routes.REPRESENTATIVES_CALENDAR_SETTINGS]: undefined
  [routes.REPRESENTATIVES_TASK_LIST]: undefined
  [routes.REPRESENTATIVES_TASK_EDIT]: {taskId?: string}
  [routes.REPRESENTATIVES_TASK_CREATE]: undefined
  [routes.REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE]: Invitation
  [routes.REPRESENTATIVES_INVITE_CONTACT_PREVIEW]: Invitation
}

export interface RepresentativeTabs {
  [routes.REPRESENTATIVES_HOME_TAB]: undefined
  [routes.REPRESENTATIVES_PATIENTS]: Within<ContactScreens>
  [routes.REPRESENTATIVE_MEETINGS]: Within<MeetingScreens>
  [routes.LIBRARY]: Within<LibraryScreens>
  [routes.REPRESENTATIVES_COLLEAGUES]: undefined
}

interface ContactScreens {
  [routes.REPRESENTATIVES_CONTACT_LIST]: {tab?: 'inbox' | 'contacts'}
}
interface MeetingScreens {
  [routes.REPRESENTATIVE_MEETINGS_LIST]: undefined
}
interface LibraryScreens {
  [routes.LIBRARY_MASTER]: undefined
}

export interface MoreScreens {
  [routes.MORE]: undefined
  [routes.NOTIFICATIONS]: undefined
  [routes.SUPPORT]: undefined
  [routes.DELETE_ACCOUNT]: undefined
  [routes.LOGIN_SET_NAME]: AccountStep
  [routes.LOGIN_SET_EMAIL]: AccountStep
}

export interface ClinicPageScreens {
  [routes.REPRESENTATIVES_CLINIC_PAGE_EDIT]: OnboardingStep
  [routes.REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE]: undefined
  [routes.REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE]: undefined
  [routes.REPRESENTATIVES_CLINIC_PAGE_PREVIEW]: OnboardingStep
  [routes.REPRESENTATIVES_CLINIC_PAGE_SHARE]: OnboardingStep
}

export interface ArticleEditorScreens {
  EditContent: {editMode?: string; articleItemId?: string}
  AddMedia: {editMode?: string; articleItemId?: string}
}

export interface BroadcastScreens {
  [routes.REPRESENTATIVES_BROADCAST_SELECT_CONTACTS]: undefined
  [routes.REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE]: undefined
}

/** What a link in a message leads to. */
export interface FormLink {
  formId?: string
  formTemplateId?: string
  messageId?: string
}

interface AccountStep {
  /** Opened to change what was once given. */
  outsideOnboarding?: boolean
}

interface OnboardingStep {
  onboarding?: boolean
}

interface Conversation {
  withShareMenu?: boolean
}

/** The one whom an appointment is planned with. */
export interface WithPatient {
  individualId?: string
}

interface Invitation {
  /** What somebody is invited to: "chat" or "appointment". */
  variant?: string
  /** Of the page that they will get. */
  url?: string
}

export interface RootScreens
  extends LoginScreens,
    PublicScreens,
    CommonScreens,
    IndividualScreens,
    RepresentativeScreens {}

export interface Screens
  extends RootScreens,
    IndividualTabs,
    RepresentativeTabs,
    ContactScreens,
    MeetingScreens,
    LibraryScreens,
    MoreScreens,
    ClinicPageScreens,
    ArticleEditorScreens,
    BroadcastScreens {}

// Names of screens, grouped as in screens.ts. They look like paths, but which address opens which screen is said by
// linking.ts alone.

// Login and sign-up
export const LOGIN = '/login'
export const LOGIN_ENTER_PHONE_NUMBER = '/login/enter-phone-number'
export const LOGIN_ENTER_ONE_TIME_PASSWORD = '/login/enter-one-time-password'
export const LOGIN_CREATE_PASSCODE = '/login/create-passcode'
export const LOGIN_REPEAT_PASSCODE = '/login/repeat-passcode'
export const LOGIN_SET_NAME = '/login/set-name'
export const LOGIN_SET_EMAIL = '/login/set-email'
export const LOGIN_SELECT_ROLE = '/login/select-role'
export const LOGIN_ENTER_WORKSPACE_CODE = '/login/enter-workspace-code'
export const LOGIN_ENTER_PASSCODE = '/login/enter-passcode'
export const REPRESENTATIVES_SET_WORKSPACE_NAME = '/representatives/set-workspace-name'
export const APP_ONBOARDING_SELECT_ROLE = '/app-onboarding/select-role'
export const APP_ONBOARDING_ROLE_PATIENT = '/app-onboarding/role-patient'

// For everybody, signed in or not
export const MEETING_CALL = '/meeting-call/'
export const PATIENT_TRIAGE = '/triage/'
export const LOGOUT = '/logout'
export const FALLBACK_LINKING_REDIRECTER = '/redirect'

// For everybody who is signed in
export const LIBRARY_ARTICLE_DETAIL = '/article-detail'
export const MESSAGE_TEMPLATE_DETAIL = '/message-template-detail'

// Patients
export const INDIVIDUALS_MEETING_CONFIRMATION = '/individuals/meeting-confirmation'
export const INDIVIDUALS_HOME = '/individuals/home'
export const INDIVIDUALS_TAB_BAR = '/individuals/tab-bar'
export const INDIVIDUALS_FORM = '/individuals/home/form'

// Professionals
export const REPRESENTATIVES_ONBOARDING_WELCOME = '/representatives/onboarding/welcome'
export const REPRESENTATIVES_ONBOARDING_FILL_DETAILS = '/representatives/onboarding/fill-details'
export const REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE =
  '/representatives/clinic-page-onboarding/create-page'
export const REPRESENTATIVES_ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS =
  '/representatives/onboarding/add-appointment-slots'
export const REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS =
  '/representatives/onboarding/calendar-settings'
export const REPRESENTATIVES_MOBILE_WEB_BLOCK = '/representatives/mobile-web-block'
export const REPRESENTATIVES_HOME = '/representatives/home'
export const REPRESENTATIVES_TAB_BAR = '/representatives/tab-bar'
export const REPRESENTATIVES_TIPS_ARTICLE_DETAIL = '/representatives/tips-article-detail'
export const REPRESENTATIVES_PATIENT_CHAT = '/representatives/patient-chat'
export const REPRESENTATIVES_PATIENT_INFO = '/representatives/patient-info'
export const REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES =
  '/representatives/patient-assigned-representatives'
export const REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS = '/representatives/schedule-message'
export const REPRESENTATIVES_PATIENT_REQUESTER = '/representatives/patient-requester'
export const REPRESENTATIVES_ADD_ARTICLE = '/representatives/add-article'
export const REPRESENTATIVES_ADD_INDIVIDUAL_PHONE = '/representatives/add-individual-phone'
export const REPRESENTATIVES_INVITED_REPRESENTATIVES =
  '/representatives/home/invited-representatives'
export const REPRESENTATIVES_INVITE_REPRESENTATIVE = '/representatives/home/invite-representative'
export const REPRESENTATIVES_BROADCAST = '/representatives/home/broadcast'
export const REPRESENTATIVES_FORM = '/representatives/home/form'
export const REPRESENTATIVES_CASE_NOTES = '/representatives/case-notes'
export const REPRESENTATIVES_CASE_NOTES_EDIT = '/representatives/case-notes/edit'
export const REPRESENTATIVES_CASE_NOTES_NEW = '/representatives/case-notes/new'
export const REPRESENTATIVES_CASE_NOTES_PREVIEW = '/representatives/case-notes/preview'
export const REPRESENTATIVE_MEETINGS_BANNER = '/representatives/meetings/banner'
export const REPRESENTATIVE_MEETINGS_NEW = '/representatives/meetings/new'
export const REPRESENTATIVE_MEETINGS_DETAILS = '/representatives/meeting-details'
export const REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS = '/representatives/meeting-add-participants'
export const REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER =
  '/representatives/meetings-add-by-phone-number'
export const REPRESENTATIVES_CLINIC_PAGE = '/representatives/clinic-page'
export const REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT = '/representatives/message-zuvo-support'
export const REPRESENTATIVES_MORE = '/representatives/more'
export const REPRESENTATIVES_ADD_PATIENTS = '/representatives/more/add-patients'
export const REPRESENTATIVES_EDIT_WELCOME_MESSAGE = '/representatives/edit-welcome-message'
export const REPRESENTATIVES_CALENDAR_SETTINGS = '/representatives/calendar-settings'
export const REPRESENTATIVES_TASK_LIST = '/representatives/task-list'
export const REPRESENTATIVES_TASK_EDIT = '/representatives/task-edit'
export const REPRESENTATIVES_TASK_CREATE = '/representatives/task-create'
export const REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE =
  '/representatives/invite-contact/message'
export const REPRESENTATIVES_INVITE_CONTACT_PREVIEW = '/representatives/invite-contact/preview'

// Tabs, and the lists in them
export const INDIVIDUALS_MESSAGES = '/individuals/home/messages'
export const LIBRARY = '/library'
export const INDIVIDUALS_MORE = '/individuals/more'
export const REPRESENTATIVES_HOME_TAB = '/representatives/overview'
export const REPRESENTATIVES_PATIENTS = '/representatives/home/patients'
export const REPRESENTATIVE_MEETINGS = '/representatives/meetings'
export const REPRESENTATIVES_COLLEAGUES = '/representatives/home/colleagues'
export const REPRESENTATIVES_CONTACT_LIST = '/representatives/contact-list'
export const REPRESENTATIVE_MEETINGS_LIST = '/representatives/meetings/list'
export const LIBRARY_MASTER = '/library/master'

// Settings
export const MORE = '/more'
export const NOTIFICATIONS = '/notifications'
export const SUPPORT = '/support'
export const DELETE_ACCOUNT = '/delete-account'

// The editor of the clinic page
export const REPRESENTATIVES_CLINIC_PAGE_EDIT = '/representatives/clinic-page/edit'
export const REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE =
  '/representatives/clinic-page/add-profile-image'
export const REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE =
  '/representatives/clinic-page/add-banner-image'
export const REPRESENTATIVES_CLINIC_PAGE_PREVIEW = '/representatives/clinic-page/preview'
export const REPRESENTATIVES_CLINIC_PAGE_SHARE = '/representatives/clinic-page/share'

// A message to many patients
export const REPRESENTATIVES_BROADCAST_SELECT_CONTACTS =
  '/representatives/home/broadcast/select-contacts'
export const REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE =
  '/representatives/home/broadcast/draft-message'

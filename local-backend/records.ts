/** The plain records that the backend keeps in memory. Addresses of pictures are paths on this server. */

export type Role =
  | 'ORGANIZATION_REPRESENTATIVE'
  | 'ORGANIZATION_REPRESENTATIVE_BOOKING'
  | 'ORGANIZATION_ADMINISTRATOR'
  | 'ORGANIZATION_INDIVIDUAL'

export interface Person {
  id: string
  /** The ids under which the same person is known as a patient and as a professional. */
  individualId: string
  representativeId: string
  firstName?: string
  lastName?: string
  phoneNumber?: string
  email?: string
  nin?: string
  countryCode: string
  timeZone?: string
  onboardingState?: string
  createdAt: Date
  signedIn: boolean
  /** The contact under which each workspace reaches the makers of the app. */
  supportTeam?: boolean

  pin?: string
  passCodeOptional: boolean
  passCodeResetInProgress: boolean
  wrongPins: number
  lockedUntil?: Date
  oneTimePassword?: {expiresAt: Date}
  wrongCodes: number
  codesLockedUntil?: Date
  oneTimePasswordsSentAt: Date[]
  /** After a sign-up, the first login needs no one-time password until then. */
  firstLoginUntil?: Date
}

export interface Organization {
  id: string
  publicId: string
  name: string
  countryCode: string
  languageCode: string
  timeZone: string
  createdAt: Date
  logo?: string
  bannerImageUrl?: string
  services: string[]
  welcomeMessage: string
  digitalClinicInviteMessage?: string
  digitalClinicEditable: boolean
  /** True until the clinic page has been edited for the first time. */
  initialEditionPending: boolean
  disabledFeatures: string[]
  themes: Record<string, string>[]
  patientsAdded: number
  invitationsIssued: number
  signupProfession?: string
}

/** One role of one person in one workspace. */
export interface Membership {
  organizationId: string
  personId: string
  role: Role
  /** What the workspace notes about a patient. */
  tags: string[]
  invited: boolean
  lastInviteSentAt?: Date
  /** All that the workspace knows about somebody who had an account before, until they come. */
  notedAs?: Pick<Person, 'firstName' | 'lastName' | 'nin'>
}

export interface Message {
  id: string
  createdAt: Date
  /** The individual's or the representative's id. */
  authorId: string
  text?: string
  type?: string
  meta?: unknown
  attachment?: Attachment
}

/** A file in a conversation. */
export interface Attachment extends StoredFile {
  id: string
  groupId: string
  name: string
  /** The app tells its own uploads by it. */
  description: string
}

/** A patient's conversation with a workspace or, without a patient, the colleagues' own. */
export interface ChatGroup {
  id: string
  organizationId: string
  individualId?: string
  createdAt: Date
  assignedReps: string[]
  resolved?: {by: string; at: Date}
  /** Oldest first. */
  messages: Message[]
  /** When each person, by the id of the role, last read the conversation. */
  readAt: Map<string, Date>
}

export interface MeetingGuest {
  id: string
  /** Missing for somebody who is known by phone number only. */
  personId?: string
  name: string
  phoneNumber?: string
  /** The last part of the guest's own link to the meeting. */
  personalLink: string
  reminder?: {text: string; dueAt: Date[]}
}

export interface MeetingParticipant {
  id: string
  personId?: string
  personalInvitationId?: string
  name: string
  status: 'PENDING' | 'ACCEPTED' | 'REJECTED'
  joiningRequestToken: string
  /** Lets its holder into the video session. */
  videoToken: string
  /** Known once the person leaves the video session, asks anew or rates the call. */
  hasLeft: boolean
  /** With the video session. */
  isConnected: boolean
  lastSeenAt: Date
  rating?: {rating: number; feedback?: string}
}

export interface Meeting {
  id: string
  organizationId: string
  ownerId: string
  title: string
  startDateTime: Date
  expectedDurationMinutes: number
  guests: MeetingGuest[]
  /** Everybody who asked to join, first come first. */
  participants: MeetingParticipant[]
}

/** The hours in which patients can book a representative of a workspace. */
export interface CalendarSettings {
  organizationId: string
  personId: string
  enabled: boolean
  rrule: string
}

/** Somebody who asks to become a patient of a workspace. */
export interface Requester {
  id: string
  organizationId: string
  firstName: string
  lastName: string
  phoneNumber: string
  nin?: string
  createdAt: Date
  introduction: string
  epilogue: string
  answers: {question: string; answer: string}[]
  /** Somebody has let them in already. */
  accepted?: boolean
}

export interface FormQuestion {
  questionNumber: number
  question: string
  answer?: string
  /** With one of these texts in the answer, the form goes on at `skipToQuestion`. */
  skipOnAnswer?: string[]
  skipToQuestion?: number
  secondarySkip?: {answer: string[]; skipToQuestion: number}[]
}

/** A questionnaire that a workspace can share with its patients. */
export interface FormTemplate {
  formTemplateId: string
  organizationId: string
  formTitle: string
  introduction: string
  epilogue: string
  form: FormQuestion[]
}

/** A patient's own copy, with the answers. */
export interface IndividualForm extends FormTemplate {
  id: string
  individualId: string
  messageId?: string
  numberOfQuestions: number
}

export interface TemplateField {
  id: string
  name: string
  dataType: string
  fieldName?: string
  optional?: boolean
  options?: string[] | {label: string; value: string}[]
  value?: string
}

/** A text of a workspace with fields to fill in for one patient. */
export interface MessageTemplate {
  messageTemplateId: string
  organizationId: string
  title: string
  type: string
  body?: string
  fields: TemplateField[]
}

/** The copy that a patient gets. */
export interface SharedTemplatedMessage extends MessageTemplate {
  id: string
  individualId: string
}

/** An invitation to join a workspace as a colleague. */
interface RepresentativeInvitation {
  id: string
  organizationId: string
  inviterId: string
  phoneNumber: string
  activationCode: string
  expiresAt: Date
}

/** The page that invites patients to a conversation or to an appointment. */
export interface InvitationPage {
  id: string
  organizationId: string
  /** The name of the professional who invites. */
  inviter: string
  phoneNumbers: string[]
  inviteMessage: string
  appointment?: {title: string; startDateTime: Date}
}

export interface ContactImport {
  id: string
  organizationId: string
  importedNum: number
  done: boolean
}

export interface Task {
  uuid: string
  organizationId: string
  personId: string
  description: string
  complete: boolean
  creationDateTime: Date
  completionDateTime?: Date
}

/** A care plan that a clinic can start for its patients. */
export interface SchedulingTemplate {
  id: string
  organizationId: string
  title: string
  prologue: string
  templateType: 'CUSTOM_DATE' | 'DAYS_INTO_PLAN'
  offsetAllowed: boolean
  maxOffset?: number
  maxNegativeOffset?: number
  customDateLabel?: string
  /** What the patient gets, and on which day of the plan. */
  steps: {day: number; text: string}[]
}

/** One that runs for a patient. */
export interface CarePlan {
  id: string
  organizationId: string
  individualId: string
  representativeId: string
  templateId: string
  title: string
  startTime: Date
  endTime: Date
  /** The texts still to come. */
  steps: SchedulingTemplate['steps']
}

export interface ScheduledMessage {
  scheduleId: string
  organizationId: string
  individualId: string
  representativeId: string
  message: string
  /** UTC, to the minute. */
  scheduledTimestamp: string
  readConfirmationRequired?: boolean
  type: string
}

export interface CaseNote {
  id: string
  organizationId: string
  individualId: string
  authorId: string
  content: string
  createdAt: Date
}

export interface Article {
  id: string
  organizationId: string
  author: string
  title: string
  listSummary?: string
  body: string
  /** A post has a picture or a film. */
  mainImage?: string
  mainVideo?: string
  tags: string[]
  sections?: {title: string; body: string}[]
  attachments: ArticleAttachment[]
  isInternal: boolean
  /** Written by the makers of the app for all clinics, who can only read it. */
  isMaster?: boolean
  createdAt: Date
  updatedAt: Date
}

export interface ArticleAttachment {
  id: string
  title: string
  mimeType: string
  path: string
}

/** An SMS or e-mail that a real server would have sent. */
export interface SentMessage {
  sentAt: Date
  type: 'SMS' | 'EMAIL'
  to: string
  text: string
}

interface Token {
  personId: string
  expiration: Date
}
interface OneTimePasswordToken extends Token {
  passCodeOptional: boolean
  maySetPin: boolean
}
export interface PassCodeToken extends Token {
  role: Role | 'ANONYMOUS_INVITED'
}

export interface StoredFile {
  type: string
  content: Buffer
}

export interface World {
  organizations: Organization[]
  people: Person[]
  memberships: Membership[]
  chatGroups: ChatGroup[]
  meetings: Meeting[]
  calendarSettings: CalendarSettings[]
  requesters: Requester[]
  representativeInvitations: RepresentativeInvitation[]
  invitationPages: InvitationPage[]
  contactImports: ContactImport[]
  tasks: Task[]
  schedulingTemplates: SchedulingTemplate[]
  carePlans: CarePlan[]
  scheduledMessages: ScheduledMessage[]
  caseNotes: CaseNote[]
  articles: Article[]
  formTemplates: FormTemplate[]
  individualForms: IndividualForm[]
  messageTemplates: MessageTemplate[]
  sharedTemplatedMessages: SharedTemplatedMessage[]
  uploads: Map<string, StoredFile>
  attachments: Map<string, Attachment>
  /** Each opens one attachment without a login. */
  attachmentTokens: Map<string, {attachmentId: string; expiration: Date}>
  outbox: SentMessage[]
  /** What each device's push token is tied to: a person. */
  pushTokens: Map<string, string>
  oneTimePasswordTokens: Map<string, OneTimePasswordToken>
  passCodeTokens: Map<string, PassCodeToken>
  passCodeRefreshTokens: Map<string, Token>
}

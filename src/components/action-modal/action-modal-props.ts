import type {Navigation} from '@/navigation/types'
import type {Contact} from '@/state/records/contact'

/** How the sheet behaves. */
export interface SheetParams {
  /** Screen readers announce it, for a modal whose title isn't always the same. */
  title?: string
  disableBackdropClose?: boolean
  disableModalSwipe?: boolean
  disableIconClose?: boolean
  forceFullHeight?: boolean
  noContentPadding?: boolean
}

/** The modals by name, with what each wants to know. */
export interface ActionModals {
  About: SheetParams
  AllowAccessPhoneContacts: SheetParams & {navigation: Navigation; addToMeeting: boolean}
  CallRating: SheetParams & {meetingId: string; participantId: string}
  CallRatingFeedback: SheetParams
  ContactAddedSummary: SheetParams & {title: string}
  CreatePin: SheetParams
  HowToConnect: SheetParams & {title: string; individual: Contact}
  ImportContacts: SheetParams & {
    /** Of the screen beneath. */
    navigation: Navigation
    addToMeeting: boolean
    contactsAdded: (count: number) => void
  }
  IndividualPushNotificationPermission: SheetParams
  InviteConfirmation: SheetParams & {title: string; variant: 'appointment' | 'chat'}
  JoinCallAsGuest: SheetParams
  LeftMeetingAsGuest: SheetParams
  RepresentativeAllowNotifications: SheetParams
}
export type ActionModalName = keyof ActionModals

/** Nothing, if the modal needs nothing. */
export type ParamsOf<Name extends ActionModalName> = object extends ActionModals[Name]
  ? [params?: ActionModals[Name]]
  : [params: ActionModals[Name]]

export interface ActionModalProps<Params = SheetParams> {
  /** The person has answered: closes the modal, and its opener goes on. */
  onResponse: () => void
  params: Params
}

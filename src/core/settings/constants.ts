import {isWeb} from '@/core/device/platform'

// Conversations
export const MAX_INITIAL_MESSAGES_TO_FETCH = isWeb ? 100 : 10
export const MAX_HISTORICAL_MESSAGES_TO_FETCH = isWeb ? 100 : 20
export const MAX_UNREAD_MESSAGES_TO_FETCH = 200
/** Older messages are dropped once more than this many lie beyond the last visible one. */
export const UNLOAD_MESSAGES_THRESHOLD = 30
export const INVISIBLE_MESSAGES_TO_KEEP_ABOVE = 5
export const DEVICE_ID_SERVER = 'server'

// Periodic refreshes, in milliseconds
export const POLLING_INTERVAL_FALLBACK_MESSAGING = 2_000
export const POLLING_INTERVAL_FAILSAFE_MESSAGING = 180_000
export const POLLING_INTERVAL_PUSH_CONNECTION = 5_000
export const POLLING_INTERVAL_FALLBACK_CONTACT_LIST = 60_000
export const POLLING_INTERVAL_ARTICLE_LIST = 60_000
export const POLLING_INTERVAL_QUICK_LINKS_LIST = 3_600_000
export const POLLING_INTERVAL_INVITATIONS = 60_000
export const POLLING_INTERVAL_MEETINGS = 60_000
export const POLLING_INTERVAL_MEETING_DETAILS = 30_000
export const POLLING_INTERVAL_MEETING_JOINING_REQUESTS = 5_000

// Long lists
export const ARTICLE_LIST_INITIAL_LAST_INDEX = 9
export const ARTICLE_LIST_INCREMENT = 20
export const SIDE_MENU_FILTER_THRESHOLD = 8

// Limits
export const MAX_ARTICLE_TITLE_LENGTH = 250
export const MAX_CONTACTS_TO_IMPORT_COUNT = 20
export const MAX_MEETING_PARTICIPANTS_COUNT = 3
export const FILE_PICKER_MAX_SIZE = 200 * 1024 * 1024
export const SYSTEM_MESSAGE_DEFAULT_TIMEOUT = 6_000

// Kinds of files to pick
export const FILE_PICKER_TYPE_IMAGE = 'image'
export const FILE_PICKER_TYPE_MEDIA = 'media'
export const FILE_PICKER_TYPE_DOCUMENT = 'document'
export const ALL_THREE_FILE_TYPES = 'image/media/document'

// Names of route parameters
export const PARAMETER_ARTICLE_ITEM_ID = 'articleItemId'
export const PARAMETER_EDIT_MODE = 'editMode'
export const PARAMETER_PHONE = 'phone'
export const PARAMETER_LEFT_MEETING = 'leftMeeting'
export const PARAMETER_INVITATION = 'invitation'
export const PARAMETER_OUTSIDE_ONBOARDING_FLOW = 'outsideOnboarding'
export const PARAMETER_INSIDE_ONBOARDING_FLOW = 'onboarding'

// Modes of the post editor
export const EDIT_MODE_ADD = 'add'
export const EDIT_MODE_EDIT = 'edit'
export const EDIT_MODE_DUPLICATE = 'duplicate'

/** The name of a workspace until its representative gives it one. */
export const DEFAULT_WORKSPACE_NAME = 'NEW_WORKSPACE'

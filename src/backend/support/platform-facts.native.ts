import {systemVersion} from '@/core/device/build-facts'
import {isIOS} from '@/core/device/platform'

/** Where the app runs, for the support team to read. */
export const platformFacts = () => `${isIOS ? 'iOS' : 'Android'} version: ${systemVersion}`

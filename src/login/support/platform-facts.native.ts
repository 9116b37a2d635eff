import {systemVersion} from '@/core/build-facts'
import {isIOS} from '@/core/platform'

/** Where the app runs, for the support team to read. */
export const platformFacts = () => `${isIOS ? 'iOS' : 'Android'} version: ${systemVersion}`

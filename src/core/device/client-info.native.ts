import {appVersion} from './app-version'
import {systemVersion} from './build-facts'
import {isIOS} from './platform'

/** Where the app runs, for whoever looks into a complaint. */
export const clientInfo = {
  clientInfo: `native app ${appVersion}`,
  osInfo: `${isIOS ? 'iOS' : 'Android'} ${systemVersion}`,
  browserInfo: '',
}

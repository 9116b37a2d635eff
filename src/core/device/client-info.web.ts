import Bowser from 'bowser'

import {appVersion} from './app-version'

const {os, browser} = Bowser.parse(navigator.userAgent)
const join = ({name, version}: {name?: string; version?: string}) =>
  [name, version].filter(Boolean).join(' ')

/** Where the app runs, for whoever looks into a complaint. */
export const clientInfo = {
  clientInfo: `web app ${appVersion}`,
  osInfo: join(os),
  browserInfo: join(browser),
}

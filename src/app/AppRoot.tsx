// First of all: by what is stored already, it knows a new installation.
import '@/core/device/secure-storage-entry'

import {useEffect, useState} from 'react'
import {hearWorker} from '@/backend/push/hear-worker'
import {importAppLocalSettingsToRedux} from '@/backend/session/local-settings'
import {schedulePasscodeRefresh} from '@/backend/session/refresh-passcode'
import {noOps} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {logger} from '@/core/logger'
import {translationsEndpoint} from '@/core/settings/environment'
import {configureI18n} from '@/core/translate'
import {createFunnelId} from '@/login/flow/create-funnel-id'
import {watchBrowserHistory} from '@/navigation/browser-back'
import {configureStore} from '@/state/store/store'
import {initDeepLinking} from './deep-linking'
import {startIdleTimerWeb} from './idle-timer'
import {keepDaysTrue} from './keep-days-true'
import {keepPageHeight} from './keep-page-height'
import {loadFonts} from './load-fonts'
import {preventSplashScreenHide} from './splash/native-splash-screen'
import {ZuvoApp} from './ZuvoApp'

configureI18n(translationsEndpoint(), noOps)
const store = configureStore([schedulePasscodeRefresh()])
// Browsers hold its messages back only until the page's code has run.
hearWorker()

const loadFontsOrGoWithout = async () => {
  try {
    await loadFonts()
  } catch (error) {
    logger.info(`The fonts could not be loaded: ${error}. \n Load the app nevertheless.`)
  }
}

/** Starts everything that runs for as long as the app does. No step waits for another. */
export function AppRoot() {
  const [loading, setLoading] = useState(true)

  useEffect(() => {
    preventSplashScreenHide()
    keepPageHeight()
    watchBrowserHistory()
    initDeepLinking()
    loadFontsOrGoWithout().then(() => setLoading(false))
    importAppLocalSettingsToRedux().then(createFunnelId)
    const idleTimer = startIdleTimerWeb(() => eventsService.emit('WEB_IDLE'))
    const stopWatchingDays = keepDaysTrue()
    return () => {
      idleTimer?.dispose()
      stopWatchingDays()
    }
  }, [])

  return <ZuvoApp store={store} loading={loading} />
}

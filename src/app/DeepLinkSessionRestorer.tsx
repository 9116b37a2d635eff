import {type ReactNode, useEffect, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {getAppLocalSetting} from '@/backend/session/local-settings'
import {useLogoutListener} from '@/backend/session/useLogoutListener'
import {updateAppTheme} from '@/backend/workspace/update-theme'
import {noOps} from '@/core/async/do-nothing'
import {loginRoutes} from '@/login/flow/login-routes'
import {restore} from '@/login/flow/restore'
import {restoreLoginState} from '@/login/flow/restore-login-state'
import {pathOf} from '@/navigation/meeting-url'
import {selectDeepLink, selectDeepLinkingState} from '@/state/deep-linking'
import {clearSession, selectLoginState, selectRole} from '@/state/login-state'
import {hideSplashScreen} from '@/state/splash-screen'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {fetchHome} from './fetch-home'

// The session is set up before there are screens to move between.
const standingStill = {navigate: noOps, dispatch: noOps}

const resume = async (dispatch: Dispatch) => {
  await restoreLoginState()
  const loginState = selectLoginState(currentState())
  return restore({dispatch, navigation: standingStill, loginState})
}

const prepareFirstScreen = async (dispatch: Dispatch, path: string) => {
  try {
    await updateAppTheme(await getAppLocalSetting('zuvo-app-theme-colors'))
    // The patient who is handed over takes the place of whoever was signed in.
    if (path === '/triage') return
    if (path === '/logout') {
      dispatch(hideSplashScreen())
      return
    }
    // The start screen resumes the login itself, and leads on to the step that was reloaded.
    if (path === '/' || path in loginRoutes) return
    if (await resume(dispatch)) dispatch(hideSplashScreen())
    else dispatch(clearSession())
  } catch {
    // A session that could not be resumed must not open screens without their data. The stored login
    // stays: the start screen tries again.
    dispatch(clearSession())
  }
}

/** Brings back the stored login before a link opens its screen, which exists only for whoever is signed in. */
export function DeepLinkSessionRestorer({children}: {children: ReactNode}) {
  const dispatch = useDispatch<Dispatch>()
  const isLinkKnown = useSelector(selectDeepLinkingState).status === 'ok'
  const link = useSelector(selectDeepLink)
  const role = useSelector(selectRole)
  const [isDone, setDone] = useState(false)
  const hasBegun = useRef(false)
  // From the start: somebody may log out in another tab while this one still brings back their login.
  useLogoutListener()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a link that arrives later is the navigation's to open
  useEffect(() => {
    // After a switch of workspace the next link is the first that the store knows.
    if (!isLinkKnown || hasBegun.current) return
    hasBegun.current = true
    prepareFirstScreen(dispatch, (link && pathOf(link)) || '/').then(() => setDone(true))
  }, [isLinkKnown, dispatch])

  useEffect(() => {
    if (role) fetchHome()
  }, [role])

  return isDone ? children : null
}

/*
 * Decides where an address without a screen of its own leads: a meeting link opens the call,
 * anything else goes back. The screen stays blank meanwhile. If it is still there after three
 * seconds, it shows a message and a button that logs out, so that nobody is stuck on an empty
 * page.
 */
import {useCallback, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {logout} from '@/backend/session/logout'
import {Button} from '@/components/controls/Button'
import {useHideSplashScreen} from '@/components/loading/useHideSplashScreen'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite} from '@/core/theme/colors'
import {GroupTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {openCall} from '@/navigation/call-screens'
import {testMeetingUrl} from '@/navigation/meeting-url'
import {replacing, safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {selectDeepLink} from '@/state/deep-linking'
import type {Dispatch} from '@/state/store/store-access'

/**
 * In milliseconds, counted from the moment the screen mounts.
 */
const patience = 3_000

/** Opened by every address that no other screen has, meeting links among them. */
export function FallbackLinkingRedirecter({navigation}: ScreenProps) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const latestLink = useSelector(selectDeepLink)
  const [showAction, setShowAction] = useState(false)

  // Serves as the effect below, so what it returns is the cleanup: a function after a meeting
  // link, nothing after going back.
  const leave = useCallback(() => {
    const meeting = latestLink && testMeetingUrl(latestLink)
    if (!meeting) {
      safelyGoBack(navigation)
      return
    }
    // Not within the drawing that opened this screen.
    const timer = setTimeout(() => openCall(meeting))
    // If the link changes or the screen goes before the timer fires, the old call is not opened.
    return () => clearTimeout(timer)
  }, [latestLink, navigation])

  // `leave` is a new function whenever the link or the navigation changes, so a link that reaches
  // the store late is still acted on.
  useEffect(leave, [leave])

  useHideSplashScreen()
  // Independent of the link: a later one does not start the wait anew, and unmounting cancels it.
  useEffect(() => {
    const timer = setTimeout(() => setShowAction(true), patience)
    return () => clearTimeout(timer)
  }, [])

  // Ends the session rather than merely changing screens, and passes on a navigation that replaces
  // this screen, so that going back does not lead here again.
  const goToLogin = () => logout({dispatch, navigation: replacing(navigation), hardLogout: true})

  return (
    <View style={styles.screen}>
      {showAction && (
        <>
          <SensitiveText style={styles.message}>
            {translate('REDIRECT_ERROR_MESSAGE')}
          </SensitiveText>
          <Button
            text={translate('REDIRECT_ERROR_BUTTON_TEXT')}
            buttonStyle="primary-color"
            size="xlarge"
            onPress={goToLogin}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 20,
    backgroundColor: DravonelWhite,
  },
  message: {...GroupTitle, textAlign: 'center'},
})

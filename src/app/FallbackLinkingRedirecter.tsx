import {useCallback, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {closeSessionWithCleanup} from '@/backend/session/session-closer'
import {Button} from '@/components/controls/Button'
import {useHideSplashScreen} from '@/components/loading/useHideSplashScreen'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite} from '@/core/theme/colors'
import {GroupTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {testMeetingUrl} from '@/navigation/meeting-url'
import {safelyGoBack} from '@/navigation/navigation'
import {MEETING_CALL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectDeepLink} from '@/state/deep-linking'
import {resetApp} from '@/state/store/root-reducer'

const patience = 3_000

/** Opened by every address that no other screen has, meeting links among them. */
export function FallbackLinkingRedirecter({navigation}: ScreenProps) {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const latestLink = useSelector(selectDeepLink)
  const [showAction, setShowAction] = useState(false)

  const leave = useCallback(() => {
    const meeting = latestLink && testMeetingUrl(latestLink)
    if (!meeting) {
      safelyGoBack(navigation)
      return
    }
    // Not within the drawing that opened this screen.
    const timer = setTimeout(() => navigation.replace(MEETING_CALL, meeting))
    return () => clearTimeout(timer)
  }, [latestLink, navigation])

  useEffect(leave, [leave])

  useHideSplashScreen()
  useEffect(() => {
    const timer = setTimeout(() => setShowAction(true), patience)
    return () => clearTimeout(timer)
  }, [])

  const goToLogin = () => {
    closeSessionWithCleanup()
    dispatch(resetApp(['splashScreen']))
    if (!latestLink) leave()
  }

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

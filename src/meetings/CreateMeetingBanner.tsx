import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {updateUserLocalSetting} from '@/backend/session/local-settings'
import {Button} from '@/components/controls/Button'
import {SafeAreaFoot} from '@/components/safe-area'
import {BackgroundVideoBanner} from '@/components/video-banner/BackgroundVideoBanner'
import {useVideoBanner} from '@/components/video-banner/useVideoBanner'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {REPRESENTATIVE_MEETINGS_NEW} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {setParticipantsFromContacts} from '@/state/meetings'

/** Shows once what video appointments are, before the first one is planned. */
export function CreateMeetingBanner({navigation}: ScreenProps) {
  const dispatch = useDispatch()
  const {videoBanner} = useVideoBanner('meeting')
  const goesOn = useRef(false)

  useEffect(
    () => () => {
      // Whoever was to be met is not the one of the next appointment.
      if (!goesOn.current) dispatch(setParticipantsFromContacts([]))
    },
    [dispatch],
  )

  const onButtonPress = () => {
    goesOn.current = true
    navigation.replace(REPRESENTATIVE_MEETINGS_NEW)
    updateUserLocalSetting('meetings-onboarding-completed', true)
  }

  return (
    <View style={styles.screen}>
      <BackgroundVideoBanner {...videoBanner} />
      <View style={styles.button}>
        <Button
          text={useTranslate()('CREATE_MEETINGS_BANNER_BUTTON')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          onPress={onButtonPress}
        />
      </View>
      <SafeAreaFoot />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'flex-end'},
  button: {
    width: '100%',
    maxWidth: 440 + 2 * SideMargin,
    alignSelf: 'center',
    padding: SideMargin,
  },
})

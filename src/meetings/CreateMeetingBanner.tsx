/*
 * Draws a full-screen introduction over a video background, with one button at the foot. Pressing
 * it swaps this screen for the one that plans a meeting, hands on the route's parameters unchanged
 * and records in the user's local settings that the introduction is done with.
 */
import {StatusBar, StyleSheet, View} from 'react-native'

import {updateUserLocalSetting} from '@/backend/session/local-settings'
import {Button} from '@/components/controls/Button'
import {SafeAreaFoot} from '@/components/safe-area'
import {BackgroundVideoBanner} from '@/components/video-banner/BackgroundVideoBanner'
import {useVideoBanner} from '@/components/video-banner/useVideoBanner'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {
  type REPRESENTATIVE_MEETINGS_BANNER,
  REPRESENTATIVE_MEETINGS_NEW,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'

/** Shows once what video appointments are, before the first one is planned. */
export function CreateMeetingBanner({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVE_MEETINGS_BANNER>) {
  const {videoBanner} = useVideoBanner('meeting')

  const onButtonPress = () => {
    // Replaced rather than pushed, so that going back from the new meeting doesn't land on this
    // introduction again.
    navigation.replace(REPRESENTATIVE_MEETINGS_NEW, route.params)
    updateUserLocalSetting('meetings-onboarding-completed', true)
  }

  // useTranslate is a hook called within the tree, so the button must not become conditional.
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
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

/**
 * The padding lies inside the maximum width, which leaves the button at most 440.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'flex-end'},
  button: {
    width: '100%',
    maxWidth: 440 + 2 * SideMargin,
    alignSelf: 'center',
    padding: SideMargin,
  },
})

import {StyleSheet, View} from 'react-native'

import mark from '@/_assets/images/mark.svg'
import {Header, ThemedBackIcon} from '@/components/Header'
import {Picture} from '@/components/pictures/Picture'
import {DravonelWhite} from '@/core/theme/colors'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'

/** Stands where a feature's own screen will be. */
export function ComingScreen({navigation}: ScreenProps) {
  // A tab's list may stand in a stack of its own.
  const isTab = [navigation, navigation.getParent()].some(
    navigator => (navigator?.getState().type as string) === 'tab',
  )
  return (
    <View style={styles.screen}>
      {isTab ? (
        <Header showOrgSwitcher />
      ) : (
        <Header leftIcon={ThemedBackIcon} leftOnPress={() => safelyGoBack(navigation)} />
      )}
      <View style={styles.middle}>
        <Picture source={mark} style={styles.mark} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  mark: {width: 80, height: 80, opacity: 0.5},
})

import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {leave} from '@/backend/session/logout'
import {LoadingSpinner} from '@/components/loading'
import {DravonelWhite} from '@/core/theme/colors'
import {replacing} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'

/** The address "/logout": signs out and leads to the start screen. */
export function Logout({navigation}: ScreenProps) {
  const dispatch = useDispatch<Dispatch>()

  useEffect(() => {
    leave({dispatch, navigation: replacing(navigation)})
  }, [dispatch, navigation])

  return (
    <View style={styles.screen}>
      <LoadingSpinner />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DravonelWhite,
  },
})

/*
 * Shows the loading indicator under a header with a back button that does nothing, on a white page
 * that fills the available height.
 */
import {StyleSheet, View} from 'react-native'

import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingIndicator} from '@/components/loading/LoadingIndicator'
import {noOps} from '@/core/async/do-nothing'

export default function Loading() {
  return (
    <View style={styles.page}>
      <Header title="Notes" leftIcon={ThemedBackIcon} leftOnPress={noOps} />
      <LoadingIndicator />
    </View>
  )
}

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: '#fff'}})

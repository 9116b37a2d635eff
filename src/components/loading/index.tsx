import {StyleSheet, View} from 'react-native'

import {DravonelWhite, GraphiteGrey, MiddleGrey, Transparent} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {Spinner} from './Spinner'

/** Takes the place of a list's rows while they load. */
export const LoadingSpinner = () => (
  <View style={styles.placeholder} role="progressbar" aria-label={useTranslate()('LOADING')}>
    <Spinner size="large" color={MiddleGrey} />
  </View>
)

/** Lies over its parent and takes the presses, so that nothing is sent twice. */
export const LoadingModal = ({loading}: {loading: boolean}) => (loading ? <LoadingLayer /> : null)

const LoadingLayer = () => (
  <View style={styles.layer} role="progressbar" aria-label={useTranslate()('LOADING')}>
    <View style={styles.box}>
      <Spinner size="large" color={DravonelWhite} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  placeholder: {flex: 1, minHeight: 100, alignItems: 'center', justifyContent: 'center'},
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    zIndex: 10000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Transparent,
    animationKeyframes: {'0%': {opacity: 0}},
    animationDuration: '200ms',
  },
  box: {padding: 22, borderRadius: 16, backgroundColor: GraphiteGrey},
})

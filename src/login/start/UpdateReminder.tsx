/*
 * Fills the whole screen with a sunrise band on top, the words in the middle and the store button
 * at the foot. The screen works out the band's height from the window and the safe area, and hands
 * it to the drawing, which scales itself to cover that band. The button goes straight to the
 * store, while closing is left to the caller through onClose, as the screen keeps no state of its
 * own.
 */
import {StatusBar, StyleSheet, useWindowDimensions, View} from 'react-native'
import Svg, {Path} from 'react-native-svg'

import logo from '@/_assets/images/logo-light.svg'
import sunrise from '@/_assets/images/update-sunrise.svg'
import wideSunrise from '@/_assets/images/update-sunrise-wide.svg'
import {Button} from '@/components/controls/Button'
import {CornerClose} from '@/components/controls/CornerClose'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {SafeAreaFoot, useSafeAreaTop} from '@/components/safe-area'
import {DravonelBlack, DravonelWhite, GraphiteGrey} from '@/core/theme/colors'
import {BodyText, StepTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {openStore} from './update-check'

/**
 * Both drawings are taken to be this high; only their widths differ.
 */
const drawingHeight = 400

/** Stands in the start screen's place while a newer version waits in the store. */
export function UpdateReminder({onClose}: {onClose: () => void}) {
  const translate = useTranslate()
  const safeAreaTop = useSafeAreaTop()
  // Of the window's height the band takes 45 percent, up to 304, plus the safe area: a window 640
  // high gives 288, one 800 high would give 360 and is held at 304.
  const {height} = useWindowDimensions()
  // Lower on small phones, whose room is for the words.
  const bandHeight = safeAreaTop + Math.min(304, height * 0.45)
  // The horizon is a hill in the screen's own white, so the band seems to end in a curve. Its edge
  // climbs from 40 at both sides to 8 in the middle of a box 48 high. Without a kept aspect ratio
  // it stretches to the window's width while its height stays 48.
  return (
    <View style={styles.screen}>
      <StatusBar translucent barStyle="light-content" />
      <View style={[styles.band, {height: bandHeight}]}>
        <Sunrise bandHeight={bandHeight} />
        <Picture source={logo} style={[styles.logo, {marginTop: safeAreaTop + 36}]} />
        <Svg viewBox="0 0 390 48" preserveAspectRatio="none" style={styles.horizon}>
          <Path fill={DravonelWhite} d="M0 48v-8q195-64 390 0v8Z" />
        </Svg>
      </View>
      <View style={styles.words}>
        <SensitiveText role="heading" style={styles.title}>
          {translate('UPDATE_REMINDER_TITLE')}
        </SensitiveText>
        <SensitiveText style={styles.text}>{translate('UPDATE_REMINDER_BODY')}</SensitiveText>
      </View>
      <View style={styles.button}>
        <Button
          text={translate('UPDATE_REMINDER_BUTTON_TITLE')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          onPress={openStore}
        />
      </View>
      <SafeAreaFoot />
      <CornerClose onPress={onClose} />
    </View>
  )
}

/** Covers the band, and keeps its lower edge. */
function Sunrise({bandHeight}: {bandHeight: number}) {
  const {width} = useWindowDimensions()
  const isWide = width > 600
  const drawingWidth = isWide ? 1600 : 390
  // The larger ratio wins, so neither side of the band stays bare. At width 390 and band 351 the
  // ratios are 1 and 0.8775: the drawing stays 390 by 400, and the upper 49 are cut off, since it
  // is pinned to the bottom.
  const scale = Math.max(width / drawingWidth, bandHeight / drawingHeight)
  const size = {width: drawingWidth * scale, height: drawingHeight * scale}
  return <Picture source={isWide ? wideSunrise : sunrise} style={[styles.sunrise, size]} />
}

const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: DravonelWhite},
  band: {width: '100%', alignItems: 'center', overflow: 'hidden'},
  sunrise: {position: 'absolute', bottom: 0},
  logo: {width: 116, height: 40},
  horizon: {position: 'absolute', left: 0, bottom: 0, width: '100%', height: 48},
  words: {flex: 1, width: '100%', maxWidth: 480, gap: 8, paddingTop: 16, paddingHorizontal: 32},
  title: {...StepTitle, textAlign: 'center', color: DravonelBlack},
  text: {...BodyText, textAlign: 'center', color: GraphiteGrey},
  button: {
    width: '100%',
    maxWidth: 440,
    paddingHorizontal: 32,
    marginBottom: 32,
  },
})

/*
 * Draws a 48-point square that holds a workspace's logo or, when the logo is missing or an empty
 * string, a coloured tile with one upper-case character. Spreading the name splits it by code
 * points, so an emoji at its start isn't cut in half; a missing or empty name gives three dots.
 */
import {Image, StyleSheet, View} from 'react-native'
import {SensitiveText} from '@/components/SensitiveText'
import {DarkBlue, DravonelWhite, Pink} from '@/core/theme/colors'

interface Props {
  name?: string
  logo?: string
}

/** A workspace's logo, or its first letter. Its name stands beside it, or is the button's own. */
export const WorkspaceTile = ({name, logo}: Props) =>
  logo ? (
    <View style={styles.tile} aria-hidden>
      <Image source={{uri: logo}} style={styles.image} />
    </View>
  ) : (
    <View style={[styles.tile, styles.noLogo]} aria-hidden>
      <SensitiveText style={styles.initial} maxFontSizeMultiplier={1}>
        {[...(name ?? '')][0]?.toUpperCase() ?? '...'}
      </SensitiveText>
    </View>
  )

/**
 * The initial's line is as high as the tile, so the letter can't make it grow.
 */
const styles = StyleSheet.create({
  tile: {width: 48, height: 48, borderRadius: 10, backgroundColor: DravonelWhite},
  noLogo: {alignItems: 'center', justifyContent: 'center', backgroundColor: Pink},
  image: {width: '100%', height: '100%', borderRadius: 10},
  initial: {fontFamily: 'quincy-bold', fontSize: 32, lineHeight: 48, color: DarkBlue},
})

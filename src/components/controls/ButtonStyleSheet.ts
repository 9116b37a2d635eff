import {StyleSheet} from 'react-native'

import {
  DravonelBlack,
  DravonelWhite,
  Grey,
  Navy,
  RedStrong,
  SkyBlue,
  Transparent,
} from '@/core/theme/colors'
import {readableOnWhite, textOn} from '@/core/theme/contrast'
import {pressableHeight} from '@/core/theme/sizes'
import {ButtonText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

const outline = {backgroundColor: Transparent, borderWidth: 1}

export const useContainerStyles = themedStyles(theme => ({
  'primary-dark': {backgroundColor: Navy},
  'primary-color': {backgroundColor: theme.PrimaryColor},
  white: {...outline, borderColor: 'rgba(255, 255, 255, 0.51)'},
  'secondary-color': {...outline, borderColor: SkyBlue},
  'secondary-white': {...outline, borderColor: '#c4c4c4'},
  'secondary-red-on-white': {...outline, borderColor: '#c4c4c4'},
  grey: {backgroundColor: Grey},
}))

export const useLabelStyles = themedStyles(theme => ({
  'primary-dark': {color: DravonelWhite},
  'primary-color': {color: textOn(theme.PrimaryColor)},
  white: {color: DravonelWhite},
  'secondary-color': {color: readableOnWhite(theme.PrimaryColor)},
  'secondary-white': {color: DravonelBlack},
  'secondary-red-on-white': {color: RedStrong},
  grey: {color: DravonelBlack},
}))

export const sizes = StyleSheet.create({
  xsmall: {
    minHeight: pressableHeight(34),
    borderRadius: 8,
    paddingHorizontal: 14,
    paddingVertical: 4,
  },
  small: {minHeight: pressableHeight(40), borderRadius: 8, paddingHorizontal: 18},
  medium: {minHeight: 44, borderRadius: 10, paddingHorizontal: 20},
  large: {minHeight: 50, borderRadius: 12},
  xlarge: {minHeight: 56, borderRadius: 12},
})

export const ButtonStyleSheet = StyleSheet.create({
  /** The least heights let a long label or a large font make room for itself. */
  base: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 24,
    paddingVertical: 8,
    borderRadius: 10,
    overflow: 'hidden',
    transitionProperty: 'opacity',
    transitionDuration: '120ms',
  },
  wide: {width: '100%'},
  /** Laid over the ground, so that it answers in every workspace's colours. */
  hovered: {backgroundImage: 'linear-gradient(rgba(0, 0, 0, 0.08), rgba(0, 0, 0, 0.08))'},
  pressed: {opacity: 0.7},
  disabled: {opacity: 0.4},
  label: {...ButtonText, color: DravonelWhite, textAlign: 'center', flexShrink: 1, minWidth: 0},
  smallLabel: {fontSize: 15},
  /** The label keeps its room, and its name for screen readers, while the spinner turns in its place. */
  hiddenLabel: {opacity: 0},
  spinner: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
})

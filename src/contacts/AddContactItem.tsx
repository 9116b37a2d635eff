import type {ComponentType} from 'react'
import {Pressable, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, Grey, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  Icon: ComponentType<{color?: string; size?: number; strokeWidth?: number}>
  label: string
  handlePress: () => void
}

/** Stands above a list of people and changes who is on it. */
export function AddContactItem({Icon, label, handlePress}: Props) {
  const styles = useStyles()
  return (
    <Pressable
      role="button"
      onPress={handlePress}
      style={({hovered, pressed}) => [
        styles.row,
        hovered && styles.hovered,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.circle}>
        <Icon size={20} strokeWidth={1.9} color={Cerulean} />
      </View>
      <View style={styles.line}>
        <SensitiveText style={styles.label}>{label}</SensitiveText>
      </View>
    </Pressable>
  )
}

const useStyles = themedStyles(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
    outlineOffset: -2,
    transitionProperty: 'background-color, opacity',
    transitionDuration: '120ms',
  },
  hovered: {backgroundColor: Grey},
  pressed: {opacity: 0.7},
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.LighterColor2,
  },
  line: {flex: 1, minWidth: 0},
  label: {fontFamily: 'opensans-regular', fontSize: 17, lineHeight: 23, color: Cerulean},
}))

/*
 * Draws a pressable row with an icon in a round, themed field and a label beside it; what a press
 * does is up to the parent.
 */
import {View} from 'react-native'

import {Icon, type IconShape} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  icon: IconShape
  label: string
  handlePress: () => void
}

/** Stands above a list of people and changes who is on it. */
export function AddContactItem({icon, label, handlePress}: Props) {
  const styles = useStyles()
  return (
    <PressArea onPress={handlePress} style={styles.row}>
      <View style={styles.circle}>
        <Icon of={icon} size={20} color={Cerulean} />
      </View>
      <View style={styles.line}>
        <SensitiveText style={styles.label}>{label}</SensitiveText>
      </View>
    </PressArea>
  )
}

/**
 * The negative offset draws the focus outline inside the row, where a clipping parent can't cut it
 * off. `minWidth: 0` lets the label shrink below the width of its content on the web, so that a
 * long one doesn't push the row wider. The row may grow beyond 72 when the label wraps.
 */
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
  },
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.LighterColor2,
  },
  line: {flex: 1, minWidth: 0},
  label: {...BodyText, color: Cerulean},
}))

/*
 * Draws an icon of 20 in the middle of a rounded square of 40, both coloured from the theme.
 */
import {View} from 'react-native'

import {Icon, type IconShape} from '@/components/controls/Icon'
import {readableOnWhite} from '@/core/theme/contrast'
import {themedStyles} from '@/core/theme/themed-styles'

/** Begins a row, where those of people have their initials. */
export function IconTile({of}: {of: IconShape}) {
  const styles = useStyles()
  return (
    <View style={styles.tile}>
      <Icon of={of} size={20} color={styles.icon.color} />
    </View>
  )
}

/**
 * The icon's colour is kept here only to be worked out from the theme; it is read back as a prop.
 */
const useStyles = themedStyles(theme => ({
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: theme.LighterColor2,
  },
  icon: {color: readableOnWhite(theme.PrimaryColor)},
}))

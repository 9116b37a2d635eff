/*
 * Draws a white card, all of it one press area, with an icon beside a title and a description.
 */
import {View} from 'react-native'

import {Icon, type IconShape} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {DravonelBlack, DravonelWhite, MiddleGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {BodyText, ButtonText, DialogTitle, NoteText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  title: string
  description: string
  icon: IconShape
  onPress: () => void
}

/** One of a few ways to go on. */
export function ActionButton({title, description, icon, onPress}: Props) {
  // The icon stands on the white card, so the theme's colour goes through `readableOnWhite` first.
  const {PrimaryColor} = useTheme()
  const styles = useStyles()
  return (
    <PressArea onPress={onPress} style={styles.card}>
      <Icon of={icon} color={readableOnWhite(PrimaryColor)} />
      <View style={styles.texts}>
        <SensitiveText style={styles.title}>{title}</SensitiveText>
        <SensitiveText style={styles.description}>{description}</SensitiveText>
      </View>
    </PressArea>
  )
}

/**
 * Settled once when the module loads, so the choice of text styles below doesn't follow a window
 * that is resized.
 */
const isDesktop = isWeb && !isMobileWeb

/**
 * The texts take the width that the icon leaves, so that long ones wrap within the card. Their
 * colour must stay after the spread text style, or a colour set there would win.
 */
const useStyles = themedStyles(() => ({
  card: {
    flexDirection: 'row',
    gap: 16,
    width: '100%',
    padding: 16,
    borderWidth: 1,
    borderColor: MiddleGrey,
    borderRadius: 16,
    backgroundColor: DravonelWhite,
  },
  texts: {flex: 1, gap: 4},
  title: {
    ...(isDesktop ? DialogTitle : ButtonText),
    color: DravonelBlack,
  },
  description: {
    ...(isDesktop ? BodyText : NoteText),
    color: DravonelBlack,
  },
}))

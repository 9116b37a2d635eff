import Check from 'lucide-react-native/icons/check'
import {type ImageSourcePropType, View} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Pressable} from '@/components/controls/Pressable'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, DravonelWhite, Grey, MiddleGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  picture: ImageSourcePropType
  text: string
  /** Left out where a press already leads on. */
  isSelected?: boolean
  onPress: () => void
}

export function RoleRow({picture, text, isSelected, onPress}: Props) {
  const isChoice = isSelected !== undefined
  const accent = readableOnWhite(useTheme().PrimaryColor)
  const styles = useStyles()
  return (
    <Pressable
      role={isChoice ? 'radio' : 'button'}
      aria-checked={isSelected}
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.row,
        hovered && !isSelected && styles.hovered,
        isSelected && styles.selected,
        pressed && ButtonStyleSheet.pressed,
      ]}
    >
      <Picture source={picture} style={styles.picture} />
      <SensitiveText style={styles.text}>{text}</SensitiveText>
      {isChoice && (
        <View style={styles.check}>
          {isSelected && <Check size={24} strokeWidth={2.5} color={accent} />}
        </View>
      )}
    </Pressable>
  )
}

const useStyles = themedStyles(theme => {
  const accent = readableOnWhite(theme.PrimaryColor)
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      minHeight: 88,
      padding: 16,
      borderWidth: 1,
      borderRadius: 16,
      borderColor: MiddleGrey,
      backgroundColor: DravonelWhite,
    },
    hovered: {backgroundColor: Grey},
    selected: {borderColor: accent, boxShadow: `0 0 0 1px ${accent}`},
    picture: {width: 56, height: 56},
    text: {flex: 1, ...StrongText, color: DravonelBlack},
    check: {width: 24},
  }
})

import {View} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Pressable} from '@/components/controls/Pressable'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {isIphoneWithNotch} from '@/core/device/platform'
import {MiddleGrey} from '@/core/theme/colors'
import {textOn} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  title: string
  onPressButton: () => void
  disabled?: boolean
  loading?: boolean
}

/** Ends a form. */
export function FormButton({title, onPressButton, disabled = false, loading = false}: Props) {
  const styles = useStyles()
  return (
    <View style={styles.container}>
      <Pressable
        aria-busy={loading}
        disabled={disabled || loading}
        onPress={onPressButton}
        style={({hovered, pressed}) => [
          styles.button,
          disabled && !loading && styles.disabled,
          hovered && ButtonStyleSheet.hovered,
          pressed && ButtonStyleSheet.pressed,
        ]}
      >
        <SensitiveText style={[styles.title, loading && ButtonStyleSheet.hiddenLabel]}>
          {title}
        </SensitiveText>
        {loading && (
          <View style={ButtonStyleSheet.spinner}>
            <Spinner size="small" color={MiddleGrey} />
          </View>
        )}
      </Pressable>
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  container: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    marginBottom: isIphoneWithNotch() ? 34 : 0,
    paddingHorizontal: SideMargin,
  },
  button: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: theme.SecondaryColor,
  },
  disabled: {backgroundColor: MiddleGrey},
  title: {
    fontFamily: 'opensans-semibold',
    fontSize: 16,
    lineHeight: 21,
    color: textOn(theme.SecondaryColor),
    textAlign: 'center',
  },
}))

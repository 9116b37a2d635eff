/*
 * Draws a filled button in the theme's primary colour that calls onSubmit when pressed. The style
 * list goes from general to special: the base, then the variants for a light ground and for
 * markdown, then the states of the press, then the centring. Where two entries set the same
 * property, the later one wins.
 */
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, Grey} from '@/core/theme/colors'
import {textOn} from '@/core/theme/contrast'
import {CardShadow} from '@/core/theme/shadows'
import {SideMargin} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'
import {ButtonStyleSheet} from './ButtonStyleSheet'
import {Pressable} from './Pressable'

interface Props {
  title: string
  onSubmit: () => void
  disabled?: boolean
  /**
   * Only 'center' adds a style. Outside markdown, 'right' looks the same as no value, because the
   * base already stands at the end. Centring comes last in the list, so it also wins over the
   * start position of inMarkdown.
   */
  align?: 'center' | 'right'
  /** For the ground of one's own messages. */
  light?: boolean
  /**
   * Moves the button to the start of the line and takes away its side margins.
   */
  inMarkdown?: boolean
}

/** The next step of a form. */
export function SubmitButton({title, onSubmit, disabled = false, align, light, inMarkdown}: Props) {
  const styles = useStyles()
  return (
    <Pressable
      disabled={disabled}
      onPress={onSubmit}
      style={({hovered, pressed}) => [
        styles.button,
        light && styles.light,
        inMarkdown && styles.inMarkdown,
        hovered && ButtonStyleSheet.hovered,
        pressed && ButtonStyleSheet.pressed,
        disabled && ButtonStyleSheet.disabled,
        align === 'center' && styles.centered,
      ]}
    >
      <SensitiveText style={[ButtonStyleSheet.label, styles.title, light && styles.lightTitle]}>
        {title}
      </SensitiveText>
    </Pressable>
  )
}

/**
 * The label's colour is worked out from the primary colour, so it follows a change of theme. The
 * base has a border in its ground's colour, which is why the light variant must replace both.
 */
const useStyles = themedStyles(theme => ({
  button: {
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: 16,
    marginBottom: 16,
    marginHorizontal: SideMargin,
    paddingHorizontal: 28,
    paddingVertical: 4,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: theme.PrimaryColor,
    backgroundColor: theme.PrimaryColor,
    boxShadow: CardShadow,
    transitionProperty: 'opacity',
    transitionDuration: '120ms',
  },
  title: {color: textOn(theme.PrimaryColor)},
  light: {backgroundColor: Grey, borderColor: Grey},
  lightTitle: {color: DravonelBlack},
  /** The text's own gap does the rest. */
  inMarkdown: {alignSelf: 'flex-start', marginTop: 4, marginBottom: 4, marginHorizontal: 0},
  centered: {alignSelf: 'center'},
}))

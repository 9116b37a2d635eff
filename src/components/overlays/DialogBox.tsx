/*
 * Draws a box with an optional title and message, any further content, and a row of buttons. It
 * keeps no state: the caller decides what stands in it, and a press goes straight to that button's
 * `onPress`. The `style` of a button picks the entry of the same name in the style sheet, and the
 * looks for hovered, pressed and disabled are laid over it in that order.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {
  Cerulean,
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  MiddleGrey2,
  RedStrong,
} from '@/core/theme/colors'
import {DialogShadow} from '@/core/theme/shadows'
import {BodyText, DialogTitle} from '@/core/theme/text'

interface DialogButtonProps {
  /**
   * Also the React key, so two buttons of one box must not share a text.
   */
  text: string
  /**
   * These names are keys of `styles` below; a new one needs an entry there. Left out or undefined,
   * it becomes `default`.
   */
  style?: 'default' | 'cancel' | 'destructive'
  disabled?: boolean
  testID?: string
  /**
   * The box doesn't close itself after a press; the handler has to see to that.
   */
  onPress: () => void
}

interface Props {
  title?: string
  /**
   * Moves up to the box's edge when there is no title. An empty string counts as none, for the
   * title as well.
   */
  message?: string
  /** Between the texts and the buttons. */
  children?: ReactNode
  buttons: DialogButtonProps[]
  /** Side by side over the whole width. */
  wideButtons?: boolean
}

/** A question with its answers, for an `Overlay`. */
export function DialogBox({title, message, children, buttons, wideButtons}: Props) {
  return (
    <View style={styles.box}>
      {!!title && (
        <SensitiveText role="heading" style={styles.title}>
          {title}
        </SensitiveText>
      )}
      {!!message && (
        <SensitiveText style={[styles.message, !title && styles.alone]}>{message}</SensitiveText>
      )}
      {children}
      <View style={styles.buttons}>
        {buttons.map(({text, style = 'default', disabled, testID, onPress}) => (
          <Pressable
            key={text}
            testID={testID}
            disabled={disabled}
            onPress={onPress}
            style={({hovered, pressed}) => [
              styles.button,
              styles[style],
              wideButtons && styles.wide,
              hovered && ButtonStyleSheet.hovered,
              pressed && ButtonStyleSheet.pressed,
              disabled && ButtonStyleSheet.disabled,
            ]}
          >
            <SensitiveText
              style={[ButtonStyleSheet.label, style === 'cancel' && styles.cancelLabel]}
            >
              {text}
            </SensitiveText>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

/**
 * The box has 550 - 2 * 24 = 502 for its buttons. Wide ones start from 120 with gaps of 12, so
 * three fit in a row (384) and a fourth wraps (516).
 */
const styles = StyleSheet.create({
  box: {
    width: 550,
    maxWidth: '94%',
    padding: 24,
    borderRadius: 16,
    backgroundColor: DravonelWhite,
    boxShadow: DialogShadow,
  },
  title: {...DialogTitle, color: DravonelBlack},
  alone: {marginTop: 0},
  message: {marginTop: 8, ...BodyText, color: GraphiteGrey},
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 12,
    marginTop: 24,
  },
  button: {
    minHeight: 44,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 10,
  },
  wide: {flexGrow: 1, flexBasis: 120},
  default: {borderColor: Cerulean, backgroundColor: Cerulean},
  cancel: {borderColor: MiddleGrey2, backgroundColor: DravonelWhite},
  cancelLabel: {color: DravonelBlack},
  destructive: {borderColor: RedStrong, backgroundColor: RedStrong},
})

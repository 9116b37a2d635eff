import CirclePlus from 'lucide-react-native/icons/circle-plus'
import {type RefObject, useRef, useState} from 'react'
import {Keyboard, TextInput, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SafeAreaFoot} from '@/components/safe-area'
import {useDraft} from '@/components/useDraft'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {isWeb} from '@/core/device/platform'
import {GraphiteGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {ComposerStyle as styles} from './ComposerStyle'
import {ReadReceiptToggle} from './ReadReceiptToggle'
import {SendButton} from './SendButton'
import {sendOnEnter} from './send-on-enter'

export interface ComposerProps {
  /** Gets the text, and whether the reader is asked to confirm it. */
  onSendButtonPress: (text: string, readReceipt: boolean) => void
  /** Gets every new text, and "" after one was sent. */
  onChange?: (text: string) => void
  /** Whom or what the text is for: what was begun for the same is there again when the bar is. */
  draftAbout?: string
  /** For an owner that keeps the text itself. */
  controlledValue?: string
  /** Adds the share menu's button. */
  onLeftButtonPress?: () => void
  onFocusChange?: (isFocused: boolean) => void
  onFocus?: () => void
  /** Blanks are a text, too: who has no answer to a question leaves it open. */
  takesBlanks?: boolean
  /** Offers to ask for a confirmation. */
  enableReadReceipt?: boolean
  /** No tab bar lies below. */
  atBottom?: boolean
  editable?: boolean
  placeholder?: string
  inputRef?: RefObject<TextInput | null>
}

/** The bar in which one writes. It keeps the text to itself, so that typing draws nothing else again. */
export function Composer({
  onSendButtonPress,
  onChange,
  draftAbout,
  controlledValue,
  onLeftButtonPress,
  onFocusChange,
  onFocus,
  takesBlanks,
  enableReadReceipt,
  atBottom,
  editable,
  placeholder,
  inputRef,
}: ComposerProps) {
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  const ownRef = useRef<TextInput>(null)
  const field = inputRef ?? ownRef
  const [ownText, setOwnText] = useDraft(
    draftAbout ? {what: 'message', about: draftAbout} : undefined,
    '',
  )
  const [isFocused, setFocused] = useState(false)
  const [readReceipt, setReadReceipt] = useDraft(
    draftAbout ? {what: 'message receipt', about: draftAbout} : undefined,
    false,
  )
  const text = controlledValue ?? ownText
  const canSend = (takesBlanks ? text : text.trim()) !== '' && editable !== false

  /** The second half of a double press would send what was begun for the next question, too. */
  const justSent = useRef<string>(undefined)
  const change = (next: string) => {
    justSent.current = undefined
    setOwnText(next)
    if (!next.trim()) setReadReceipt(false)
    onChange?.(next)
  }

  const send = () => {
    if (!canSend || (justSent.current ?? text) !== text) return
    // First, because the field may then belong to the next question.
    change('')
    onSendButtonPress(text, readReceipt)
    justSent.current = text
    setTimeout(() => {
      justSent.current = undefined
    }, 500)
    // Whoever presses the button by a key goes on in the field, too.
    if (isWeb) field.current?.focus()
  }

  const changeFocus = (next: boolean) => {
    setFocused(next)
    onFocusChange?.(next)
    if (next) onFocus?.()
  }

  const pressLeftButton = () => {
    Keyboard.dismiss()
    setTimeout(() => onLeftButtonPress?.())
  }

  const label = placeholder ?? translate('MESSAGE_INPUT_TEXT_INPUT_PLACEHOLDER')
  return (
    <View
      testID="zuvo-message-input"
      // A press beside the field leaves the focus there, and phones' browsers their keyboard open: without it the tabs would
      // come back, and move the button away before it is pressed.
      onMouseDown={event => event.target !== field.current && event.preventDefault()}
      style={[styles.bar, (atBottom || isFocused) && styles.atBottom]}
    >
      {enableReadReceipt && canSend && (
        <ReadReceiptToggle isOn={readReceipt} onPress={() => setReadReceipt(!readReceipt)} />
      )}
      <View style={[styles.line, !onLeftButtonPress && styles.alone]}>
        {onLeftButtonPress && (
          <Touchable
            aria-label={translate('GENERIC_SHARE')}
            hitSlop={{top: 10, bottom: 10}}
            onPress={pressLeftButton}
            style={styles.leftButton}
          >
            <Icon of={CirclePlus} color={readableOnWhite(PrimaryColor)} />
          </Touchable>
        )}
        <TextInput
          {...zuvoTestId('messageInput')}
          {...sendOnEnter(send)}
          ref={field}
          value={text}
          onChangeText={change}
          onFocus={() => changeFocus(true)}
          onBlur={() => changeFocus(false)}
          editable={editable}
          tabIndex={editable === false ? -1 : undefined}
          multiline
          aria-label={label}
          placeholder={label}
          placeholderTextColor={GraphiteGrey}
          style={[styles.field, isFocused && styles.focused, editable === false && styles.resting]}
        />
        <SendButton isShown={canSend} onPress={send} />
      </View>
      <SafeAreaFoot room={4} />
    </View>
  )
}

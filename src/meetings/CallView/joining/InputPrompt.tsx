/*
 * Asks for one line of text in a dialog on a transparent overlay. The overlay part passes its
 * props on, while the inner part holds the typed text as state. The OK button and the keyboard's
 * submit key share one function, so the caller only gets trimmed text that isn't empty. Nothing
 * here closes the dialog: after `onSubmit` or `onCancel` the caller has to change `visible`.
 */
import {useState} from 'react'
import {StyleSheet, TextInput, View} from 'react-native'

import {AboveKeyboard} from '@/components/AboveKeyboard'
import {InputStyle} from '@/components/form-view/InputStyle'
import {DialogBox} from '@/components/overlays/DialogBox'
import {Overlay} from '@/components/overlays/Overlay'
import {isNative, isWeb} from '@/core/device/platform'
import {Transparent} from '@/core/theme/colors'
import {useIsWide} from '@/navigation/useIsWide'

interface Props {
  title: string
  okText: string
  cancelText: string
  visible: boolean
  defaultValue?: string
  onSubmit: (text: string) => void
  onCancel: () => void
}

/** Asks for one line of text. */
export const InputPrompt = ({visible, ...props}: Props) => (
  <Overlay
    visible={visible}
    ground={Transparent}
    label={props.title}
    onRequestClose={props.onCancel}
  >
    <Prompt {...props} />
  </Overlay>
)

function Prompt({
  title,
  okText,
  cancelText,
  defaultValue = '',
  onSubmit,
  onCancel,
}: Omit<Props, 'visible'>) {
  const isWide = useIsWide()
  // `defaultValue` counts only when this mounts. A default that changes later doesn't replace what
  // has been typed.
  const [text, setText] = useState(defaultValue)
  const trimmed = text.trim()
  const submit = () => {
    // The OK button is disabled for blank text, but the keyboard's submit key isn't, so "  " has
    // to be stopped here.
    if (trimmed) onSubmit(trimmed)
  }
  return (
    <AboveKeyboard style={styles.place}>
      <View style={styles.space} />
      <DialogBox
        title={title}
        wideButtons={!isWide}
        buttons={[
          {text: cancelText, style: 'cancel', onPress: onCancel},
          {text: okText, disabled: !trimmed, onPress: submit},
        ]}
      >
        <TextInput
          aria-label={title}
          autoFocus
          autoComplete="name"
          value={text}
          onChangeText={setText}
          onSubmitEditing={submit}
          blurOnSubmit={isNative}
          style={[InputStyle.line, InputStyle.text, InputStyle.focused, isWeb && styles.room]}
        />
      </DialogBox>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  place: {flex: 1, alignItems: 'center'},
  /** Keeps the dialog clear of the keyboard in phones' browsers, too. Where there is little room it gives way. */
  space: {flexShrink: 1, height: 200},
  room: {marginTop: 8},
})

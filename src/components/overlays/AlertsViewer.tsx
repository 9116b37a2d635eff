import {useRef} from 'react'
import {Pressable, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {CornerClose} from '@/components/controls/CornerClose'
import {SensitiveText} from '@/components/SensitiveText'
import {
  Cerulean,
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  MiddleGrey2,
  RedStrong,
} from '@/core/theme/colors'
import {type AlertButton, hideAlertsViewer, selectAlertsViewer} from '@/state/alerts-viewer'
import {Overlay} from './Overlay'

/** The browser's alert dialog. Phones show the system's own. */
export function AlertsViewer() {
  const dispatch = useDispatch()
  const {height} = useWindowDimensions()
  const current = useSelector(selectAlertsViewer)
  const isOpen = Boolean(current.title || current.message)

  // The store forgets an alert at once; it stays readable while it slides out.
  const last = useRef(current)
  if (isOpen) last.current = current
  const {title, message, buttons = [], options} = last.current

  const closeAnd = (next?: () => void) => {
    if (!isOpen) return
    dispatch(hideAlertsViewer())
    next?.()
  }
  const dismiss = () => closeAnd(options?.onDismiss)

  return (
    <Overlay
      visible={isOpen}
      ground="rgba(0, 0, 0, 0.1)"
      label={[title, message].filter(Boolean).join('. ')}
      onRequestClose={() => options?.cancelable && dismiss()}
    >
      <ScrollView contentContainerStyle={[styles.layer, {paddingTop: height / 2 - 110}]}>
        <View style={styles.box}>
          <SensitiveText role="heading" style={styles.title}>
            {title}
          </SensitiveText>
          {message && <SensitiveText style={styles.message}>{message}</SensitiveText>}
          <View style={styles.buttons}>
            {buttons.map(button => (
              <DialogButton
                key={button.text}
                {...button}
                onPress={() => closeAnd(button.onPress)}
              />
            ))}
          </View>
        </View>
      </ScrollView>
      {options?.cancelable && <CornerClose onPress={dismiss} />}
    </Overlay>
  )
}

const DialogButton = ({text, style, onPress}: AlertButton) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({hovered, pressed}) => [
      styles.button,
      style && styles[style],
      hovered && ButtonStyleSheet.hovered,
      pressed && ButtonStyleSheet.pressed,
    ]}
  >
    <SensitiveText style={[ButtonStyleSheet.label, style === 'cancel' && styles.cancelLabel]}>
      {text}
    </SensitiveText>
  </Pressable>
)

const styles = StyleSheet.create({
  layer: {alignItems: 'center', paddingBottom: 24},
  box: {
    width: 550,
    maxWidth: '94%',
    padding: 24,
    borderRadius: 16,
    backgroundColor: DravonelWhite,
    boxShadow: '0 2px 6px rgba(35, 41, 72, 0.1), 0 16px 40px rgba(35, 41, 72, 0.2)',
  },
  title: {fontFamily: 'opensans-semibold', fontSize: 21, lineHeight: 28, color: DravonelBlack},
  message: {
    marginTop: 8,
    fontFamily: 'opensans-regular',
    fontSize: 17,
    lineHeight: 24,
    color: GraphiteGrey,
  },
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
    borderColor: Cerulean,
    backgroundColor: Cerulean,
  },
  cancel: {borderColor: MiddleGrey2, backgroundColor: DravonelWhite},
  cancelLabel: {color: DravonelBlack},
  destructive: {borderColor: RedStrong, backgroundColor: RedStrong},
})

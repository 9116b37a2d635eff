/*
 * Draws the alert that the store holds, and closes it before any callback runs. Buttons, the
 * corner cross and Escape all pass through `closeAnd`. An alert is open as long as it has a title
 * or a message.
 */
import {useRef} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {CornerClose} from '@/components/controls/CornerClose'
import {BlackOpacity50} from '@/core/theme/colors'
import {hideAlertsViewer, selectAlertsViewer} from '@/state/alerts-viewer'
import {DialogBox} from './DialogBox'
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
    // While the alert slides out its buttons are still drawn; a second press must not act again.
    if (!isOpen) return
    // Hidden first, since the callback may raise another alert, which would otherwise be hidden
    // along with this one.
    dispatch(hideAlertsViewer())
    next?.()
  }
  const dismiss = () => closeAnd(options?.onDismiss)
  const cancel = buttons.find(({style}) => style === 'cancel')

  const isDestructive = buttons.some(({style}) => style === 'destructive')

  // A cancel button is pressed only if the alert isn't cancelable; a cancelable one is dismissed
  // instead. With neither, a destructive button still allows leaving, and any other alert stays.
  const onEscape = () => {
    if (cancel && !options?.cancelable) closeAnd(cancel.onPress)
    // What somebody might lose is kept.
    else if (options?.cancelable || isDestructive) dismiss()
  }

  return (
    <Overlay
      visible={isOpen}
      ground={BlackOpacity50}
      label={[title, message].filter(Boolean).join('. ')}
      onRequestClose={onEscape}
    >
      <ScrollView contentContainerStyle={[styles.layer, {paddingTop: height / 2 - 110}]}>
        <DialogBox
          title={title}
          message={message}
          buttons={buttons.map(button => ({...button, onPress: () => closeAnd(button.onPress)}))}
        />
      </ScrollView>
      {options?.cancelable && <CornerClose onPress={dismiss} />}
    </Overlay>
  )
}

const styles = StyleSheet.create({layer: {alignItems: 'center', paddingBottom: 24}})

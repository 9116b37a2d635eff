/*
 * Lays out an optional illustration, title and body above one button, centred from top to bottom.
 * It keeps no state and translates nothing: the words arrive ready to show, and the press goes
 * straight to onAction.
 */
import {type ImageSourcePropType, StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {BodyText, DialogTitle} from '@/core/theme/text'

interface Props {
  /**
   * The type field decides which other field exists, source or text, so a picture and a symbol
   * can't both be given. A symbol is hidden from screen readers and doesn't grow with the system's
   * font size, which fits its fixed lineHeight of 76.
   */
  illustration?: {type: 'image'; source: ImageSourcePropType} | {type: 'symbol'; text: string}
  title?: string
  body?: string
  button: {label: string; disabled?: boolean}
  onAction: () => void
}

/** A picture, a few words and one button. */
export const SimpleActionModal = ({illustration, title, body, button, onAction}: Props) => (
  <View style={styles.content}>
    {illustration?.type === 'image' && (
      <Picture source={illustration.source} style={styles.picture} />
    )}
    {illustration?.type === 'symbol' && (
      <SensitiveText style={styles.symbol} aria-hidden maxFontSizeMultiplier={1}>
        {illustration.text}
      </SensitiveText>
    )}
    {title && (
      <SensitiveText role="heading" style={styles.title}>
        {title}
      </SensitiveText>
    )}
    {body && <SensitiveText style={styles.body}>{body}</SensitiveText>}
    <View style={styles.button}>
      <Button
        text={button.label}
        disabled={button.disabled}
        size="xlarge"
        buttonStyle="primary-color"
        wideButton
        onPress={onAction}
      />
    </View>
  </View>
)

/**
 * Since content centres its children, button needs alignSelf stretch to offer wideButton the full
 * width. Colours stand after the spread text styles so that they win.
 */
const styles = StyleSheet.create({
  content: {alignItems: 'center'},
  picture: {width: 65, height: 65, marginBottom: 8},
  symbol: {marginBottom: 16, fontSize: 64, lineHeight: 76, textAlign: 'center'},
  title: {marginVertical: 8, ...DialogTitle, color: DravonelBlack, textAlign: 'center'},
  body: {
    maxWidth: '100%',
    marginBottom: 16,
    ...BodyText,
    color: DravonelBlack,
    textAlign: 'center',
  },
  button: {alignSelf: 'stretch', marginTop: 16},
})

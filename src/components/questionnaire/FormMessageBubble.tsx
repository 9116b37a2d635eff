/*
 * Draws a bubble with a status line beneath, at the left with an optional icon or at the right
 * without one. The look is built from lists of styles in which a later entry wins: first the plain
 * one, then the outgoing one, then the one for editing. The same pressable wraps text and status
 * in either case, and whether a handler is given decides if it acts as a button.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, DravonelWhite, GraphiteGrey, Grey} from '@/core/theme/colors'
import {MessageBorderRadius} from '@/core/theme/sizes'
import {BodyText, TinyText} from '@/core/theme/text'

interface Props {
  /**
   * Shown as it is, and also what the press handler receives.
   */
  text: string
  /** Stands below the text. */
  status: string
  /** At the right. */
  outgoing?: boolean
  /** Beside a bubble at the left. */
  iconContent?: ReactNode
  /** The text is being changed. */
  editing?: boolean
  /**
   * Without it the bubble is disabled and has no button role, so screen readers take it for plain
   * text.
   */
  onPress?: (text: string) => void
}

/** One thing that is asked or answered in a form. */
export const FormMessageBubble = ({
  text,
  status,
  outgoing = false,
  iconContent,
  editing = false,
  onPress,
}: Props) => (
  <View style={[styles.row, outgoing && styles.outgoingRow]}>
    {!outgoing && iconContent}
    <Pressable
      role={onPress && 'button'}
      disabled={!onPress}
      onPress={() => onPress?.(text)}
      style={({pressed}) => [
        styles.message,
        outgoing && styles.outgoing,
        pressed && ButtonStyleSheet.pressed,
      ]}
    >
      <View style={[styles.box, outgoing && styles.outgoingBox, editing && styles.editingBox]}>
        <SensitiveText
          style={[styles.text, outgoing && styles.outgoingText, editing && styles.editingText]}
        >
          {text}
        </SensitiveText>
      </View>
      <SensitiveText style={[styles.status, editing && styles.editingStatus]}>
        {status}
      </SensitiveText>
    </Pressable>
  </View>
)

/**
 * The small radius of the one upper corner that points to the bubble's own side: left for
 * incoming, right for outgoing.
 */
const pointed = 3

/**
 * An outgoing box lies on top of the plain one, so it must round the left corner again before it
 * sharpens the right one. The editing colours come last and therefore hold on both sides; the
 * light box needs the black text, since an outgoing text would be white.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-start', gap: 8, maxWidth: '89%'},
  outgoingRow: {alignSelf: 'flex-end', maxWidth: '79%'},
  message: {flexShrink: 1, alignItems: 'flex-start', borderRadius: MessageBorderRadius},
  outgoing: {alignItems: 'flex-end'},
  box: {
    minWidth: 48,
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: MessageBorderRadius,
    borderTopLeftRadius: pointed,
    backgroundColor: Grey,
  },
  outgoingBox: {
    borderTopLeftRadius: MessageBorderRadius,
    borderTopRightRadius: pointed,
    backgroundColor: GraphiteGrey,
  },
  editingBox: {backgroundColor: '#efdbaf'},
  text: {...BodyText, color: GraphiteGrey},
  outgoingText: {color: DravonelWhite},
  editingText: {color: DravonelBlack},
  status: {marginTop: 4, marginHorizontal: 4, ...TinyText, color: GraphiteGrey},
  editingStatus: {fontFamily: 'opensans-italic'},
})

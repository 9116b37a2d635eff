/*
 * Draws the checkbox with which a writer asks the reader for a confirmation. It keeps no state:
 * the parent passes the current value and flips it on a press.
 */
import {StyleSheet} from 'react-native'
import {CheckBoxIcon} from '@/components/controls/CheckBoxIcon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, GraphiteGrey} from '@/core/theme/colors'
import {pressableHeight} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

interface Props {
  isOn: boolean
  onPress: () => void
}

export const ReadReceiptToggle = ({isOn, onPress}: Props) => (
  <Pressable
    role="checkbox"
    aria-checked={isOn}
    hitSlop={10}
    onPress={onPress}
    style={styles.toggle}
  >
    <CheckBoxIcon checked={isOn} />
    <SensitiveText style={[styles.text, isOn && styles.on]}>
      {useTranslate()('READ_RECEIPT_ASK_FOR_CONFIRMATION')}
    </SensitiveText>
  </Pressable>
)

/**
 * The left margin of 45 equals the width of the composer's left button, so beside that button the
 * toggle lines up with the field.
 */
const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: pressableHeight(32),
    marginLeft: 45,
    marginBottom: 4,
  },
  text: {flexShrink: 1, ...NoteText, color: GraphiteGrey},
  on: {color: Cerulean},
})

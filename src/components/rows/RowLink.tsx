import {StyleSheet, View} from 'react-native'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {
  DravonelBlack,
  GraphiteGrey,
  Grey,
  LightGrey2,
  MiddleGrey2,
  Red,
  RedStrong,
} from '@/core/theme/colors'
import {BodyText, NoteText} from '@/core/theme/text'

interface Props {
  onPressRow: () => void
  leftIcon?: IconShape
  rightIcon?: IconShape
  labelText: string
  /** Stands above the text. */
  labelTitle?: string
  /** Something is missing here. */
  labelTextAlert?: boolean
}

/** Leads somewhere: an entry of the settings or of a list to choose from. */
export const RowLink = ({
  onPressRow,
  leftIcon,
  rightIcon,
  labelText,
  labelTitle,
  labelTextAlert = false,
}: Props) => (
  <Pressable
    onPress={onPressRow}
    style={({hovered, pressed}) => [
      styles.row,
      hovered && styles.hovered,
      pressed && styles.pressed,
    ]}
  >
    {leftIcon && <Icon of={leftIcon} />}
    <View style={styles.labels}>
      {labelTitle && (
        <SensitiveText numberOfLines={1} style={styles.title}>
          {labelTitle}
        </SensitiveText>
      )}
      {/* Whole: forms may differ in their last words only, and a press sends one. */}
      <SensitiveText style={[styles.text, labelTextAlert && styles.alert]}>
        {labelText}
      </SensitiveText>
    </View>
    {labelTextAlert && <View style={styles.dot} />}
    {rightIcon && <Icon of={rightIcon} size={20} color={MiddleGrey2} />}
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 16,
    width: '90%',
    minHeight: 60,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
    transitionProperty: 'background-color, box-shadow, opacity',
    transitionDuration: '120ms',
  },
  // The shadows widen the ground, so that the icons don't touch its ends.
  hovered: {backgroundColor: Grey, boxShadow: `-10px 0 0 ${Grey}, 10px 0 0 ${Grey}`},
  pressed: {opacity: 0.7},
  labels: {flex: 1, minWidth: 0},
  title: {...NoteText, color: GraphiteGrey},
  text: {...BodyText, color: DravonelBlack},
  alert: {color: RedStrong},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: Red},
})

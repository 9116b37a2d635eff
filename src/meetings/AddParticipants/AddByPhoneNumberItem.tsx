/*
 * Draws the row that stands above the contacts and leads to the form for a phone number. The
 * caller decides through disabled whether there is room for another guest; the row only dims
 * itself and passes the flag to Pressable.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import UserPlus from 'lucide-react-native/icons/user-plus'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, Grey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {IconTile} from '@/meetings/IconTile'

interface Props {
  disabled: boolean
  onPress: () => void
}

/** Leads to somebody whom the workspace doesn't know yet. */
export function AddByPhoneNumberItem({disabled, onPress}: Props) {
  const styles = useStyles()
  return (
    <Pressable
      disabled={disabled}
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.row,
        hovered && styles.hovered,
        pressed && ButtonStyleSheet.pressed,
        disabled && styles.disabled,
      ]}
    >
      <IconTile of={UserPlus} />
      <SensitiveText style={styles.text}>
        {useTranslate()('MEETING_BUTTON_ADD_PATIENT')}
      </SensitiveText>
      <Icon of={ChevronRight} size={20} />
    </Pressable>
  )
}

/**
 * The text takes all the free width, which pushes the chevron to the far edge. The negative offset
 * draws an outline inside the row, where the list's edges can't cut it off.
 */
const useStyles = themedStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: SideMargin,
    outlineOffset: -2,
  },
  hovered: {backgroundColor: Grey},
  disabled: {opacity: 0.5},
  text: {flex: 1, ...RowTitle, color: DravonelBlack},
}))

/*
 * Draws a footer button of the side menu from an icon, a name kept to one line and a badge, and
 * passes presses on to its owner.
 */
import {Badge} from '@/app/tabs/Badge'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite} from '@/core/theme/colors'
import {useIsWide} from '@/navigation/useIsWide'
import {SideMenuStyle as styles} from './SideMenuStyle'

interface Props {
  icon: IconShape
  name: string
  /**
   * Left out, it is 0, and the button gets no label of its own, so its text names it. With 3, a
   * button named Settings is announced as "Settings, 3".
   */
  count?: number
  onPress: () => void
}

export function FooterButton({icon, name, count = 0, onPress}: Props) {
  const isWide = useIsWide()
  return (
    <Pressable
      aria-label={count ? `${name}, ${count}` : undefined}
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.button,
        isWide && styles.buttonWide,
        hovered && styles.buttonHovered,
        pressed && styles.pressed,
      ]}
    >
      <Icon of={icon} size={20} color={DravonelWhite} />
      <SensitiveText numberOfLines={1} style={styles.buttonText}>
        {name}
      </SensitiveText>
      <Badge count={count} />
    </Pressable>
  )
}

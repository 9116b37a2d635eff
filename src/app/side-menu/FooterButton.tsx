import {Badge} from '@/app/tabs/Badge'
import type {LineIcon} from '@/app/tabs/tab-icons'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite} from '@/core/theme/colors'
import {useIsWide} from '@/navigation/useIsWide'
import {SideMenuStyle as styles} from './SideMenuStyle'

interface Props {
  icon: LineIcon
  name: string
  count?: number
  onPress: () => void
}

export function FooterButton({icon: Icon, name, count = 0, onPress}: Props) {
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
      <Icon size={20} strokeWidth={1.9} color={DravonelWhite} />
      <SensitiveText numberOfLines={1} style={styles.buttonText}>
        {name}
      </SensitiveText>
      <Badge count={count} />
    </Pressable>
  )
}

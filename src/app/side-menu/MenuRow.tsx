/*
 * Draws one row of the side menu, whose look follows from the kind of item: a workspace shows its
 * logo and unread messages, an invitation the text that offers to activate it. The press handler
 * comes ready-made with the item, so the row decides nothing about where it leads.
 */
import {View} from 'react-native'
import {Badge} from '@/app/tabs/Badge'
import {Pressable} from '@/components/controls/Pressable'
import {WorkspaceTile} from '@/components/pictures/WorkspaceTile'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import {useIsWide} from '@/navigation/useIsWide'
import type {SideMenuRow} from './get-processed-organizations'
import {SideMenuStyle as styles} from './SideMenuStyle'

/** A workspace to go to, or one to join. */
export function MenuRow({item}: {item: SideMenuRow}) {
  const translate = useTranslate()
  const isWide = useIsWide()
  // An invitation has no `current` field, so `activated` is asked first; for an invitation this is
  // false.
  const current = item.activated && item.current
  // With 5 unread messages, another workspace shows 5, but the current one 0, in the badge and in
  // the spoken label alike.
  const count = item.activated && !current ? item.unreadMessage : 0

  return (
    <Pressable
      aria-current={current}
      aria-label={count ? `${item.name}, ${translate('GENERIC_UNREAD_COUNT', {count})}` : undefined}
      onPress={item.handlePress}
      style={({hovered, pressed}) => [
        styles.row,
        isWide && styles.rowWide,
        hovered && styles.hovered,
        current && styles.current,
        pressed && !current && styles.pressed,
      ]}
    >
      <WorkspaceTile name={item.name} logo={item.activated ? item.logo : undefined} />
      <View style={styles.nameArea}>
        <SensitiveText numberOfLines={3} style={styles.name}>
          {item.name}
        </SensitiveText>
        {!item.activated && (
          <SensitiveText style={styles.activate}>
            {translate('SIDE_MENU_ACTIVATE_BUTTON_TITLE')}
          </SensitiveText>
        )}
      </View>
      <Badge count={count} />
    </Pressable>
  )
}

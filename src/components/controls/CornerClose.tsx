import X from 'lucide-react-native/icons/x'
import {StyleSheet, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {useSafeAreaTop} from '@/components/safe-area'
import {isIphoneWithNotch} from '@/core/device/platform'
import {BlackOpacity50, DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {Pressable} from './Pressable'

const reach = {top: 20, bottom: 50, left: 50, right: 20}
const least = isIphoneWithNotch() ? 50 : 20

/** Closes what fills the whole window, on any ground. */
export function CornerClose({onPress}: {onPress: () => void}) {
  const translate = useTranslate()
  const top = Math.max(least, useSafeAreaTop())
  return (
    <Pressable
      aria-label={translate('GENERIC_CLOSE')}
      hitSlop={reach}
      onPress={onPress}
      style={({hovered, pressed}) => [styles.button, {top}, (hovered || pressed) && styles.touched]}
    >
      {/* The browser knows no `hitSlop`. */}
      <View style={styles.reach} />
      <Icon of={X} color={DravonelWhite} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: BlackOpacity50,
  },
  touched: {backgroundColor: '#000'},
  reach: {
    position: 'absolute',
    top: -reach.top,
    bottom: -reach.bottom,
    left: -reach.left,
    right: -reach.right,
  },
})

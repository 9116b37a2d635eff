/*
 * Draws the send button, which grows and fades in when there is something to send and shrinks away
 * otherwise. A change of isShown starts an animation of one value between 0 and 1, from which both
 * width and opacity follow. The button stays mounted throughout.
 */
import SendHorizontal from 'lucide-react-native/icons/send-horizontal'
import {useEffect, useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {isMotionReduced} from '@/core/device/reduced-motion'
import {textOn} from '@/core/theme/contrast'
import {AnimationDuration} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'

interface Props {
  isShown: boolean
  onPress: () => void
}

/** Slides in beside the field, which makes room for it. */
export function SendButton({isShown, onPress}: Props) {
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  // The initializer runs once, so renders share one animated value. It starts at 0, so a button
  // shown from the beginning slides in, too.
  const [shown] = useState(() => new Animated.Value(0))

  // The native driver can't animate a width, so it has to be off. With reduced motion the duration
  // is 0 and the button jumps to its end state.
  useEffect(() => {
    Animated.timing(shown, {
      toValue: isShown ? 1 : 0,
      duration: isMotionReduced() ? 0 : AnimationDuration,
      useNativeDriver: false,
    }).start()
  }, [shown, isShown])

  // Halfway, at 0.5, the room is 20 wide and half opaque. At 40 it leaves 4 beside the circle of
  // 36.
  const width = shown.interpolate({inputRange: [0, 1], outputRange: [0, 40]})
  return (
    <Animated.View style={[styles.room, {width, opacity: shown}]}>
      <Pressable
        {...zuvoTestId('messageInputButton')}
        aria-label={translate('GENERIC_SEND')}
        disabled={!isShown}
        onPress={onPress}
        style={({pressed}) => [styles.button, pressed && ButtonStyleSheet.pressed]}
      >
        {({hovered}) => (
          <View
            style={[
              styles.circle,
              {backgroundColor: PrimaryColor},
              hovered && ButtonStyleSheet.hovered,
            ]}
          >
            {isShown && <Icon of={SendHorizontal} size={18} color={textOn(PrimaryColor)} />}
          </View>
        )}
      </Pressable>
    </Animated.View>
  )
}

/**
 * Padding of 4 makes the pressable area 36 + 8 = 44 wide, and the margin of -4 takes that out of
 * the layout again. The radius of 22 is half of 44.
 */
const styles = StyleSheet.create({
  room: {alignItems: 'flex-end', marginBottom: 2},
  /** Larger than what is seen, for the finger. */
  button: {padding: 4, margin: -4, borderRadius: 22},
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
  },
})

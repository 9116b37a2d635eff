import SendHorizontal from 'lucide-react-native/icons/send-horizontal'
import {useEffect, useState} from 'react'
import {Animated, Pressable, StyleSheet} from 'react-native'

import {isMotionReduced} from '@/components/reduced-motion'
import {zuvoTestId} from '@/components/zuvo-test-id'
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
  const [shown] = useState(() => new Animated.Value(0))

  useEffect(() => {
    Animated.timing(shown, {
      toValue: isShown ? 1 : 0,
      duration: isMotionReduced() ? 0 : AnimationDuration,
      useNativeDriver: false,
    }).start()
  }, [shown, isShown])

  const width = shown.interpolate({inputRange: [0, 1], outputRange: [0, 40]})
  return (
    <Animated.View style={[styles.room, {width, opacity: shown}]}>
      <Pressable
        {...zuvoTestId('messageInputButton')}
        role="button"
        aria-label={translate('GENERIC_SEND')}
        disabled={!isShown}
        hitSlop={8}
        onPress={onPress}
        style={({hovered, pressed}) => [
          styles.button,
          {backgroundColor: PrimaryColor},
          hovered && styles.hovered,
          pressed && styles.pressed,
        ]}
      >
        {isShown && <SendHorizontal size={18} strokeWidth={1.9} color={textOn(PrimaryColor)} />}
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  room: {alignItems: 'flex-end', marginBottom: 2},
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
  },
  hovered: {backgroundImage: 'linear-gradient(rgba(0, 0, 0, 0.08), rgba(0, 0, 0, 0.08))'},
  pressed: {opacity: 0.7},
})

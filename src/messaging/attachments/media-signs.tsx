/*
 * The signs laid over a picture or video while it loads, when it has failed and when it can be
 * played. They share one frame that fills its parent and centres what is inside, so the parent has
 * to have a size of its own.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import Play from 'lucide-react-native/icons/play'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {
  BlackOpacity50,
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  RedStrong,
} from '@/core/theme/colors'
import {LabelText} from '@/core/theme/text'

/** In the middle of a picture or video. */
const Sign = ({children}: {children: ReactNode}) => <View style={styles.sign}>{children}</View>

export const WaitingSign = () => (
  <Sign>
    <Spinner size="large" color={GraphiteGrey} />
  </Sign>
)

/**
 * The icon is hidden from screen readers, as the text already says what is wrong. A long file name
 * is cut after three lines.
 */
export const FailedSign = ({text}: {text: string}) => (
  <Sign>
    <Icon of={CircleAlert} aria-hidden size={32} color={RedStrong} />
    <SensitiveText numberOfLines={3} style={styles.text}>
      {text}
    </SensitiveText>
  </Sign>
)

/**
 * The dark, half-transparent disc keeps the white icon visible on a bright frame. An icon of 26 in
 * a disc of 56 leaves 15 on each side.
 */
export const PlaySign = () => (
  <Sign>
    <View style={styles.disc}>
      <Icon of={Play} aria-hidden size={26} color={DravonelWhite} fill={DravonelWhite} />
    </View>
  </Sign>
)

/**
 * With pointerEvents set to none a press goes through to the button around the sign. A radius of
 * 28, half of 56, makes the disc round.
 */
const styles = StyleSheet.create({
  sign: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    pointerEvents: 'none',
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: BlackOpacity50,
  },
  text: {...LabelText, textAlign: 'center', color: DravonelBlack},
})

import {StyleSheet, View} from 'react-native'
import {SensitiveText} from '@/components/SensitiveText'
import {BlueGrey, DarkBlue, DravonelOrange} from '@/core/theme/colors'

interface Props {
  text: string
  large?: boolean
  /** The person has never signed in. */
  isNewcomer?: boolean
}

/** Stands for a person's picture; the name stands beside it. */
export const Initials = ({text, large = false, isNewcomer = false}: Props) => (
  <View
    style={[styles.circle, large && styles.largeCircle, isNewcomer && styles.newcomer]}
    aria-hidden
  >
    <SensitiveText style={[styles.text, large && styles.largeText]} maxFontSizeMultiplier={1}>
      {text}
    </SensitiveText>
  </View>
)

const styles = StyleSheet.create({
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: BlueGrey,
  },
  newcomer: {backgroundColor: DravonelOrange},
  largeCircle: {width: 60, height: 60, borderRadius: 30},
  text: {fontFamily: 'opensans-semibold', fontSize: 18, lineHeight: 24, color: DarkBlue},
  largeText: {fontSize: 26, lineHeight: 34},
})

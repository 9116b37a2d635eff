import Check from 'lucide-react-native/icons/check'
import {StyleSheet, View} from 'react-native'

import {DravonelWhite, MiddleGrey2} from '@/core/theme/colors'
import {readableOnWhite, textOn} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'

/** The drawing alone: the row or button around it says whether it is checked. */
export function CheckBoxIcon({checked, disabled = false}: {checked: boolean; disabled?: boolean}) {
  const {PrimaryColor} = useTheme()
  return (
    <View
      style={[
        styles.box,
        checked && {backgroundColor: PrimaryColor, borderColor: readableOnWhite(PrimaryColor)},
        disabled && !checked && styles.disabled,
      ]}
    >
      {checked && <Check size={16} strokeWidth={3} color={textOn(PrimaryColor)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    borderWidth: 2,
    borderColor: MiddleGrey2,
    backgroundColor: DravonelWhite,
  },
  disabled: {opacity: 0.4},
})

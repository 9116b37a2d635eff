/*
 * Draws a pressable row that leads to the screen for adding patients. It takes no props: the
 * theme, the translation and the navigation all come from hooks, so both EmptyList and the footer
 * of ContactsLists can place it as it is.
 */
import {useNavigation} from '@react-navigation/native'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import UserPlus from 'lucide-react-native/icons/user-plus'
import {View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {LightGrey2} from '@/core/theme/colors'
import {readableOnWhite, textOn} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {REPRESENTATIVES_ADD_PATIENTS} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'

/** Leads to the ways to add patients, while a workspace has only a few. */
export function ImportContactsPrompt() {
  const translate = useTranslate()
  // The icons take their colour as a prop, not from the styles, so the theme is needed here too.
  // The icon in the circle lies on PrimaryColor and uses textOn, while the arrow uses
  // readableOnWhite like the label.
  const {PrimaryColor} = useTheme()
  const styles = useStyles()
  const navigation = useNavigation<Navigation>()
  return (
    <PressArea onPress={() => navigation.navigate(REPRESENTATIVES_ADD_PATIENTS)} style={styles.row}>
      <View style={styles.circle}>
        <Icon of={UserPlus} size={20} color={textOn(PrimaryColor)} />
      </View>
      <SensitiveText numberOfLines={1} style={styles.label}>
        {translate('CONTACTS_ADD_PATIENTS_PROMPT')}
      </SensitiveText>
      <Icon of={ChevronRight} size={20} color={readableOnWhite(PrimaryColor)} />
    </PressArea>
  )
}

/**
 * The row's top border of 1 and its marginTop of -1 make it share a line with whatever is above,
 * instead of showing a double one. The minimum height of 68 less both borders leaves 66, so the
 * circle of 40 has 13 above and below. The label's flex pushes the arrow to the far edge.
 */
const useStyles = themedStyles(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    // Over the line of what stands above, if it has one.
    marginTop: -1,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: LightGrey2,
    outlineOffset: -2,
  },
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.PrimaryColor,
  },
  label: {flex: 1, ...RowTitle, color: readableOnWhite(theme.PrimaryColor)},
}))

import {useNavigation} from '@react-navigation/native'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import UserPlus from 'lucide-react-native/icons/user-plus'
import {Pressable, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {Grey, LightGrey2} from '@/core/theme/colors'
import {readableOnWhite, textOn} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {REPRESENTATIVES_ADD_PATIENTS} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'

/** Leads to the ways to add patients, while a workspace has only a few. */
export function ImportContactsPrompt() {
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  const styles = useStyles()
  const navigation = useNavigation<Navigation>()
  return (
    <Pressable
      role="button"
      onPress={() => navigation.navigate(REPRESENTATIVES_ADD_PATIENTS)}
      style={({hovered, pressed}) => [
        styles.row,
        hovered && styles.hovered,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.circle}>
        <UserPlus size={20} strokeWidth={1.9} color={textOn(PrimaryColor)} />
      </View>
      <SensitiveText numberOfLines={1} style={styles.label}>
        {translate('CONTACTS_ADD_PATIENTS_PROMPT')}
      </SensitiveText>
      <ChevronRight size={20} strokeWidth={1.9} color={readableOnWhite(PrimaryColor)} />
    </Pressable>
  )
}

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
    transitionProperty: 'background-color, opacity',
    transitionDuration: '120ms',
  },
  hovered: {backgroundColor: Grey},
  pressed: {opacity: 0.7},
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.PrimaryColor,
  },
  label: {
    flex: 1,
    fontFamily: 'opensans-semibold',
    fontSize: 17,
    lineHeight: 22,
    color: readableOnWhite(theme.PrimaryColor),
  },
}))

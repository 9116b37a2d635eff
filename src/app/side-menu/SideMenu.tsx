/*
 * Lays out the side menu: a heading with a close button, a search field, the list of workspaces
 * and a footer. State and actions come from useSideMenu, and the rows and footer buttons only draw
 * what they are handed. Whether the drawer is open decides both if the menu can be reached by
 * keyboard and when the focus moves into it.
 */
import type {DrawerContentComponentProps} from '@react-navigation/drawer'
import LogOut from 'lucide-react-native/icons/log-out'
import Search from 'lucide-react-native/icons/search'
import Settings from 'lucide-react-native/icons/settings'
import X from 'lucide-react-native/icons/x'
import {ScrollView, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'

import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {Input} from '@/components/form-view/Input'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {DravonelWhite, WhiteOpacity85} from '@/core/theme/colors'
import {useIsWide} from '@/navigation/useIsWide'
import {FooterButton} from './FooterButton'
import {MenuRow} from './MenuRow'
import {SideMenuStyle as styles} from './SideMenuStyle'
import {useFocusInside} from './useFocusInside'
import {useSideMenu} from './useSideMenu'

/**
 * The navigation is the drawer's own: the close button uses it here, and useSideMenu closes the
 * drawer and changes screens with it.
 */
interface Props extends Pick<DrawerContentComponentProps, 'navigation'> {
  /** Stands beside the page, whether opened or not. */
  isDocked: boolean
}

/** All workspaces of the person who is signed in. */
export function SideMenu({navigation, isDocked}: Props) {
  // Called on every render, also while the menu is closed, so its polling and effects run for as
  // long as the menu is mounted.
  const menu = useSideMenu(navigation)
  const {translate, isOpen, filteredOrganizations} = menu
  const isWide = useIsWide()
  // The insets become padding of the outermost view, so the dark ground reaches the edges of the
  // screen while the content keeps clear of them.
  const {top, bottom} = useSafeAreaInsets()
  // In the browser, opening puts the focus on the close button, and closing gives it back to the
  // element that had it before. That happens in an effect, after the render that lifts `inert`; an
  // inert button could not take the focus. A docked menu that isn't open leaves the focus alone.
  const closeButton = useFocusInside(isOpen)

  // The spinner takes the place of the list only, so the menu can still be closed while a
  // workspace loads. Whether the search field shows depends on the rows before filtering, so it
  // doesn't vanish when a search leaves few of them.
  return (
    <View
      dataSet={{ground: 'dark'}}
      // Closed, it lies beneath the page: nobody may get into it by keyboard.
      inert={!isOpen && !isDocked}
      style={[styles.menu, {paddingTop: top, paddingBottom: bottom}]}
    >
      <View style={[styles.column, isWide && styles.wideColumn]}>
        <View style={styles.header}>
          <SensitiveText role="heading" style={styles.title}>
            {translate('SIDE_MENU_HEADER_TITLE')}
          </SensitiveText>
          <Pressable
            ref={closeButton}
            aria-label={translate('GENERIC_CLOSE')}
            onPress={() => navigation.closeDrawer()}
            style={({hovered, pressed}) => [
              styles.close,
              hovered && styles.hovered,
              pressed && styles.pressed,
            ]}
          >
            <Icon of={X} color={DravonelWhite} />
          </Pressable>
        </View>

        {menu.enableOrganizationsFiltering && (
          <View style={isWide && styles.filterWide}>
            <Icon of={Search} size={18} color={DravonelWhite} style={styles.filterIcon} />
            <Input
              value={menu.filter}
              onChangeText={menu.onFilterTextChange}
              placeholder={translate('FIND_WORKSPACE')}
              placeholderTextColor={WhiteOpacity85}
              autoCapitalize="none"
              autoCorrect={false}
              textInputStyle={styles.filterText}
            />
          </View>
        )}

        {menu.loading ? (
          <View style={styles.loading} role="progressbar" aria-label={translate('LOADING')}>
            <Spinner size="large" color={DravonelWhite} />
          </View>
        ) : (
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={isWeb && !isMobileWeb}
            style={styles.list}
            contentContainerStyle={[styles.rows, isWide && styles.rowsWide]}
          >
            {filteredOrganizations.map(item => (
              <MenuRow key={item.id} item={item} />
            ))}
          </ScrollView>
        )}

        {menu.showLogoutSettings && (
          <View style={styles.footer}>
            <FooterButton
              icon={LogOut}
              name={translate('GENERIC_LOGOUT')}
              onPress={menu.handleLogout}
            />
            <FooterButton
              icon={Settings}
              name={translate('GENERIC_SETTINGS')}
              count={menu.settingsCount}
              onPress={menu.goToSettings}
            />
          </View>
        )}
      </View>
    </View>
  )
}

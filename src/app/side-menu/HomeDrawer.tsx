import {createDrawerNavigator, useDrawerStatus} from '@react-navigation/drawer'
import {DrawerActions, type ParamListBase, useNavigation} from '@react-navigation/native'
import {type ComponentType, type ReactNode, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Pressable} from '@/components/controls/Pressable'
import {timeout} from '@/core/async/timeout'
import {isWeb} from '@/core/device/platform'
import {DarkBlue} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {SideMenu} from './SideMenu'
import {SideMenuWidth} from './SideMenuStyle'

const {Navigator, Screen} = createDrawerNavigator<ParamListBase>()

/** In the browser the menu is docked when it is first drawn, and lies beneath the page from then on. */
const useDrawerTypeWorkaround = () => {
  const [type, setType] = useState<'permanent' | 'back' | 'slide'>(isWeb ? 'permanent' : 'slide')
  useEffect(() => {
    if (isWeb) timeout().then(() => setType('back'))
  }, [])
  return type
}

/** While the menu is open, the page beside it is only there to be pressed. */
function Page({children}: {children: ReactNode}) {
  const navigation = useNavigation()
  const isOpen = useDrawerStatus() === 'open'
  return (
    <>
      <View inert={isOpen} style={styles.page}>
        {children}
      </View>
      {isOpen && (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => navigation.dispatch(DrawerActions.closeDrawer())}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  )
}

/** A role's home: its tabs, and the side menu. */
export function HomeDrawer({name, tabs}: {name: string; tabs: ComponentType}) {
  const drawerType = useDrawerTypeWorkaround()
  const translate = useTranslate()
  return (
    <View style={[styles.page, drawerType === 'permanent' && styles.unseen]}>
      <Navigator
        drawerContent={({navigation}) => (
          <SideMenu navigation={navigation} isDocked={drawerType === 'permanent'} />
        )}
        screenLayout={({children}) => <Page>{children}</Page>}
        screenOptions={{
          headerShown: false,
          drawerType,
          drawerStyle: {width: SideMenuWidth, backgroundColor: DarkBlue},
          overlayColor: 'rgba(0, 0, 0, 0.35)',
          // Its button knows nothing of double presses: the second half would close what the first has opened.
          overlayStyle: isWeb && {pointerEvents: 'none'},
          overlayAccessibilityLabel: translate('GENERIC_CLOSE'),
        }}
      >
        <Screen name={name} component={tabs} />
      </Navigator>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  /** The docked menu would show through the splash screen that is fading away. */
  unseen: {opacity: 0},
})

import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import type {ParamListBase} from '@react-navigation/native'
import {type ComponentType, type ReactElement, type ReactNode, useContext, useMemo} from 'react'
import {useWindowDimensions} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import {isWeb} from '@/core/device/platform'
import {DravonelWhite, LightGrey2} from '@/core/theme/colors'
import {ContentMaxWidth} from '@/core/theme/sizes'
import {type LayoutProps, screenLayout} from '@/navigation/screen-layout'
import {pageTitle} from '@/navigation/stack-settings'
import type {Routes} from '@/navigation/types'
import {useIsLow} from '@/navigation/useIsLow'
import {TabBarButton, type TabLook} from './TabBarButton'
import {useBackForMenu} from './useBackForMenu'

const {Navigator, Screen} = createBottomTabNavigator<ParamListBase>()

export type TabTable<Group> = {
  [Name in keyof Routes<Group>]: TabLook & {screen: Routes<Group>[Name]}
}

interface Props {
  tabs: Record<string, TabLook & {screen: (props: never) => ReactNode}>
}

/** The phone's own bar lies below the tabs, not below their screens. */
function AboveTabs({children}: {children: ReactElement}) {
  const insets = useContext(SafeAreaInsetsContext)
  const own = useMemo(() => insets && {...insets, bottom: 0}, [insets])
  return <SafeAreaInsetsContext value={own}>{children}</SafeAreaInsetsContext>
}

const tabLayout = (props: LayoutProps) => <AboveTabs>{screenLayout(props)}</AboveTabs>

/** The screens of a role's home; the first tab is the one that it opens with. */
export function Tabs({tabs}: Props) {
  const {width} = useWindowDimensions()
  const isLow = useIsLow()
  const insets = useContext(SafeAreaInsetsContext)
  return (
    <Navigator
      screenLayout={tabLayout}
      UNSTABLE_router={useBackForMenu()}
      screenOptions={{
        title: pageTitle,
        headerShown: false,
        tabBarStyle: {
          // Phones keep the bar's own: an undefined height would take it away.
          ...(isWeb && {
            height: (isLow ? 56 : 80) + (insets?.bottom ?? 0),
            // With large letters not all tabs have room.
            overflowX: 'auto',
            overflowY: 'hidden',
          }),
          // No wider than the content above, and no long name touches the window's edge.
          paddingHorizontal: Math.max(
            isWeb ? 8 : 0,
            insets?.left ?? 0,
            insets?.right ?? 0,
            (width - ContentMaxWidth) / 2,
          ),
          backgroundColor: DravonelWhite,
          borderTopColor: LightGrey2,
        },
        // All are equally wide, but for a name that needs more. Phones can only share what the names leave.
        tabBarItemStyle: isWeb ? {minWidth: 'auto'} : {flex: 0, flexGrow: 1, flexShrink: 1},
      }}
    >
      {Object.entries(tabs).map(([route, {screen, ...tab}]) => (
        <Screen
          key={route}
          name={route}
          component={screen as ComponentType}
          options={{
            tabBarButton: ({role, onPress, onLongPress, 'aria-selected': isOpen = false}) => (
              <TabBarButton tab={tab} {...{role, onPress, onLongPress, isOpen}} />
            ),
          }}
        />
      ))}
    </Navigator>
  )
}

import {useIsFocused} from '@react-navigation/native'
import {type ReactElement, useContext, useMemo, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import {DravonelWhite} from '@/core/theme/colors'
import {INDIVIDUALS_HOME, LOGIN, MEETING_CALL, REPRESENTATIVES_HOME} from './route-names'
import {useReturningFocus} from './useReturningFocus'

/** Their ground reaches the window's edges. The tabs of a home are screens of their own. */
const filling = [LOGIN, MEETING_CALL, INDIVIDUALS_HOME, REPRESENTATIVES_HOME] as string[]

/** The camera of a phone on its side lies over what stands at the window's edge. */
function BesideCamera({children}: {children: ReactElement}) {
  const insets = useContext(SafeAreaInsetsContext)
  const own = useMemo(() => insets && {...insets, left: 0, right: 0}, [insets])
  const {left = 0, right = 0} = insets ?? {}
  const isOnSide = left + right > 0
  return (
    <View
      style={[
        styles.screen,
        isOnSide && {paddingLeft: left, paddingRight: right, backgroundColor: DravonelWhite},
      ]}
    >
      <SafeAreaInsetsContext value={own}>{children}</SafeAreaInsetsContext>
    </View>
  )
}

function Reachable({children}: {children: ReactElement}) {
  const isOpen = useIsFocused()
  const screen = useRef<View>(null)
  useReturningFocus(screen, isOpen)
  return (
    <View ref={screen} inert={!isOpen} style={styles.screen}>
      {children}
    </View>
  )
}

export interface LayoutProps {
  children: ReactElement
  route: {name: string}
}

/** For every navigator: screens that lie beneath another one stay drawn, but no key or screen reader gets to them. */
export const screenLayout = ({children, route}: LayoutProps) => (
  <Reachable>
    {filling.includes(route.name) ? children : <BesideCamera>{children}</BesideCamera>}
  </Reachable>
)

const styles = StyleSheet.create({screen: {flex: 1}})

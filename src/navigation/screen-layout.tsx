import {useIsFocused} from '@react-navigation/native'
import {type ReactElement, useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import {useReturningFocus} from './useReturningFocus'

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

/** For every navigator: screens that lie beneath another one stay drawn, but no key or screen reader gets to them. */
export const screenLayout = ({children}: {children: ReactElement}) => (
  <Reachable>{children}</Reachable>
)

const styles = StyleSheet.create({screen: {flex: 1}})

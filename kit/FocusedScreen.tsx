import {NavigationContext, type NavigationProp, type ParamListBase} from '@react-navigation/native'
import type {ReactNode} from 'react'

const screen = {isFocused: () => true, addListener: () => () => {}}

/** Stands in for the navigator, for pieces that ask whether their screen is in front. */
export const FocusedScreen = ({children}: {children: ReactNode}) => (
  <NavigationContext value={screen as unknown as NavigationProp<ParamListBase>}>
    {children}
  </NavigationContext>
)

import {createContext, type ReactNode, useContext, useMemo} from 'react'

import {toHex} from './contrast'
import {type AppTheme, DefaultAppTheme} from './default-theme'

const ThemeContext = createContext(DefaultAppTheme)

export const useTheme = () => useContext(ThemeContext)

/** A workspace may leave roles without a colour: those keep the app's own, or buttons would be white on white. */
export const withAllRoles = (theme: Partial<AppTheme>): AppTheme => {
  const own: Partial<AppTheme> = Object.fromEntries(
    Object.entries(theme)
      .map(([role, colour]) => [role, toHex(colour)])
      .filter(([, colour]) => colour),
  )
  const PrimaryColorAlternate = own.PrimaryColor ?? DefaultAppTheme.PrimaryColorAlternate
  return {...DefaultAppTheme, PrimaryColorAlternate, ...own}
}

export function ThemeProvider({theme, children}: {theme: Partial<AppTheme>; children: ReactNode}) {
  const complete = useMemo(() => withAllRoles(theme), [theme])
  return <ThemeContext value={complete}>{children}</ThemeContext>
}

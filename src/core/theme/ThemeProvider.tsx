import {createContext, type ReactNode, useContext, useMemo} from 'react'

import {type AppTheme, DefaultAppTheme} from './default-theme'

const ThemeContext = createContext(DefaultAppTheme)

export const useTheme = () => useContext(ThemeContext)

/** A workspace may leave roles without a colour: those keep the app's own, or buttons would be white on white. */
const withAllRoles = (theme: Partial<AppTheme>): AppTheme => ({
  ...DefaultAppTheme,
  ...Object.fromEntries(Object.entries(theme).filter(([, colour]) => colour)),
})

export function ThemeProvider({theme, children}: {theme: Partial<AppTheme>; children: ReactNode}) {
  const complete = useMemo(() => withAllRoles(theme), [theme])
  return <ThemeContext value={complete}>{children}</ThemeContext>
}

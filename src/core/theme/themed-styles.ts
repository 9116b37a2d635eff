import {StyleSheet} from 'react-native'

import type {AppTheme} from './default-theme'
import {useTheme} from './ThemeProvider'

/** Styles in the workspace's colours, as a hook. They are made once per theme. */
export const themedStyles = <T extends StyleSheet.NamedStyles<T>>(
  create: (theme: AppTheme) => T & StyleSheet.NamedStyles<T>,
) => {
  const made = new WeakMap<AppTheme, T>()
  return (): T => {
    const theme = useTheme()
    const styles = made.get(theme) ?? StyleSheet.create(create(theme))
    made.set(theme, styles)
    return styles
  }
}

/*
 * Lays out the left, middle and right parts in one row, then an optional search field and a
 * dividing line below. The same props go to all three parts, and a hook supplies what a press on
 * the right button does.
 */
import {View} from 'react-native'

import {useSafeAreaTop} from '@/components/safe-area'
import {isWeb} from '@/core/device/platform'
import {useIsLow} from '@/navigation/useIsLow'
import {HeaderLeft} from './HeaderLeft'
import {HeaderMiddle} from './HeaderMiddle'
import {HeaderRight} from './HeaderRight'
import {measuresOf, HeaderStyle as styles} from './HeaderStyle'
import {type HeaderProps, useHeader} from './useHeader'

/** The bar at the top of nearly every screen. */
export function Header(props: HeaderProps) {
  // Passed to the right part after the spread props, so it wins over any handler of the same name
  // in them.
  const {rightButtonPressed} = useHeader(props)
  const {searchComponent, showBottomBorder = true, customStyle} = props
  // The hook is called first and unconditionally, as hooks must be; only then is the result
  // limited to the web.
  const isLow = useIsLow() && isWeb
  // The measures depend on the search field, the safe area at the top and the low window. They
  // follow the basic style and come before the custom one, which therefore has the last word.
  const measures = measuresOf(Boolean(searchComponent), useSafeAreaTop(), isLow)

  return (
    <View testID="zuvo-header" style={[styles.header, measures, customStyle]}>
      <View style={styles.row}>
        <HeaderLeft {...props} />
        <HeaderMiddle {...props} />
        <HeaderRight {...props} onPress={rightButtonPressed} />
      </View>
      {searchComponent}
      <View
        style={[
          styles.divider,
          searchComponent && styles.dividerBelowSearch,
          !showBottomBorder && styles.noDivider,
        ]}
      />
    </View>
  )
}

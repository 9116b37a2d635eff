/*
 * Shows a sheet's heading and gives it the props of useArrivingFocus. Its role and style come
 * after that spread, so they win over anything the hook returns under the same names.
 */
import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {useArrivingFocus} from '@/components/useArrivingFocus'
import {DravonelBlack} from '@/core/theme/colors'
import {NoOutlineInWeb, SideMargin} from '@/core/theme/sizes'
import {SheetTitle} from '@/core/theme/text'

export function Subtitle({text}: {text: string}) {
  return (
    <SensitiveText {...useArrivingFocus()} role="heading" style={styles.subtitle}>
      {text}
    </SensitiveText>
  )
}

const styles = StyleSheet.create({
  subtitle: {
    ...SheetTitle,
    color: DravonelBlack,
    ...NoOutlineInWeb,
    paddingHorizontal: SideMargin,
    paddingTop: 8,
    paddingBottom: 7,
  },
})

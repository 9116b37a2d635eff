import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {useArrivingFocus} from '@/components/useArrivingFocus'
import {DravonelBlack} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {SheetTitle} from '@/core/theme/text'

export function Subtitle({text}: {text: string}) {
  const {style, ...focus} = useArrivingFocus()
  return (
    <SensitiveText {...focus} role="heading" style={[styles.subtitle, style]}>
      {text}
    </SensitiveText>
  )
}

const styles = StyleSheet.create({
  subtitle: {
    ...SheetTitle,
    color: DravonelBlack,
    paddingHorizontal: SideMargin,
    paddingTop: 8,
    paddingBottom: 7,
  },
})

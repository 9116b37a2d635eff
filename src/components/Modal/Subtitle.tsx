import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {SheetTitle} from '@/core/theme/text'

export const Subtitle = ({text}: {text: string}) => (
  <SensitiveText style={styles.subtitle}>{text}</SensitiveText>
)

const styles = StyleSheet.create({
  subtitle: {
    ...SheetTitle,
    color: DravonelBlack,
    paddingHorizontal: SideMargin,
    paddingTop: 8,
    paddingBottom: 7,
  },
})

import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {ModalHeader, ModalHeaderLineHeight, SideMargin} from '@/core/theme/sizes'

export const Subtitle = ({text}: {text: string}) => (
  <SensitiveText style={styles.subtitle}>{text}</SensitiveText>
)

const styles = StyleSheet.create({
  subtitle: {
    fontFamily: 'opensans-semibold',
    fontSize: ModalHeader,
    lineHeight: ModalHeaderLineHeight,
    color: DravonelBlack,
    paddingHorizontal: SideMargin,
    paddingTop: 8,
    paddingBottom: 7,
  },
})

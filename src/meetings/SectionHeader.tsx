/*
 * Renders a text as a coloured band between list rows, which assistive technology meets as a
 * heading of level 2.
 */
import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey, LightGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {SmallLabel} from '@/core/theme/text'

/** Names the rows of a list that follow. */
export const SectionHeader = ({text}: {text: string}) => (
  <SensitiveText role="heading" aria-level={2} style={styles.band}>
    {text}
  </SensitiveText>
)

/**
 * SmallLabel is spread before color, so the grey given here wins.
 */
const styles = StyleSheet.create({
  band: {
    paddingHorizontal: SideMargin,
    paddingVertical: 7,
    backgroundColor: LightGrey,
    ...SmallLabel,
    color: GraphiteGrey,
  },
})

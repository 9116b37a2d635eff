import {StyleSheet} from 'react-native'

import {getHeaderText} from '@/components/contact-item/contact-search'
import {SensitiveText} from '@/components/SensitiveText'
import {BrownGrey2, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'

interface Props {
  totalCount: number
  filteredCount: number
}

const headerSubtitles = {
  all: 'CONTACT_LIST_HEADER_SUBTITLE_ALL',
  filtered: 'CONTACT_LIST_HEADER_SUBTITLE_FILTERED',
}

/** How many patients the list has, or how many of them a search has found. */
export function FilteredListHeader(counts: Props) {
  const translate = useTranslate()
  if (counts.filteredCount === 0) return null
  return (
    <SensitiveText role="status" style={styles.count}>
      {getHeaderText({...counts, translate, headerSubtitles})}
    </SensitiveText>
  )
}

const styles = StyleSheet.create({
  count: {
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
    fontFamily: 'opensans-regular',
    fontSize: 15,
    lineHeight: 20,
    color: BrownGrey2,
  },
})

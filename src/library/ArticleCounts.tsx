import {StyleSheet} from 'react-native'

import {getHeaderText} from '@/components/contacts/contact-search'
import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

const headerSubtitles = {all: 'ARTICLES_SUBTITLE', filtered: 'ARTICLES_SUBTITLE_FILTERED'} as const

/** How many posts there are, or how many of them a search has found. */
export function ArticleCounts(counts: {totalCount: number; filteredCount: number}) {
  const translate = useTranslate()
  return (
    <SensitiveText role="status" style={styles.text}>
      {getHeaderText({...counts, translate, headerSubtitles})}
    </SensitiveText>
  )
}

const styles = StyleSheet.create({
  text: {paddingVertical: 12, paddingHorizontal: SideMargin, ...NoteText, color: GraphiteGrey},
})

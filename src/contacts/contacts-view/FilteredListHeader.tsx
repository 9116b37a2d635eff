import CornerRightDown from 'lucide-react-native/icons/corner-right-down'
import {StyleSheet, View} from 'react-native'

import {getHeaderText} from '@/components/contacts/contact-search'
import {Icon} from '@/components/controls/Icon'
import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

interface Props {
  totalCount: number
  filteredCount: number
  /** The first row is somebody to invite: tells that its label below is there to be pressed. */
  showsTip: boolean
}

const headerSubtitles = {
  all: 'CONTACT_LIST_HEADER_SUBTITLE_ALL',
  filtered: 'CONTACT_LIST_HEADER_SUBTITLE_FILTERED',
} as const

/** How many patients the list has, or how many of them a search has found. */
export function FilteredListHeader({showsTip, ...counts}: Props) {
  const translate = useTranslate()
  if (counts.totalCount === 0) return null
  return (
    <View style={styles.header}>
      <SensitiveText role="status" style={styles.count}>
        {getHeaderText({...counts, translate, headerSubtitles})}
      </SensitiveText>
      {showsTip && (
        <>
          <SensitiveText style={styles.tip}>{translate('CONTACTS_CONNECT_TIP')}</SensitiveText>
          <Icon of={CornerRightDown} aria-hidden size={20} style={styles.arrow} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  count: {...NoteText, flexGrow: 1, flexShrink: 0, color: GraphiteGrey},
  tip: {...NoteText, flexShrink: 1, textAlign: 'right', color: GraphiteGrey},
  /** Ends right above the middle of the label. */
  arrow: {marginTop: 6, marginRight: 8, marginBottom: -6},
})

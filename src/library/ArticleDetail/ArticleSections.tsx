import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {useState} from 'react'
import {View} from 'react-native'
import type {ArticleSection} from '@/api-clients/library'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, LightGrey2} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {SectionTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {LongText} from '@/library/long-text/LongText'

interface Props {
  sections: ArticleSection[]
  articleTitle: string
}

/** The parts of a post that open at a press, one at a time. */
export function ArticleSections({sections, articleTitle}: Props) {
  const styles = useStyles()
  const [openIndex, setOpenIndex] = useState<number>()

  return sections.map(({title, body}, index) => {
    const isOpen = index === openIndex
    const arrow = isOpen ? ChevronDown : ChevronRight
    return (
      <View key={title + body} style={styles.section}>
        <Pressable
          aria-expanded={isOpen}
          onPress={() => setOpenIndex(isOpen ? undefined : index)}
          style={({pressed}) => [styles.row, pressed && styles.pressed]}
        >
          <Icon of={arrow} size={20} color={styles.arrow.color} style={styles.arrow} />
          <SensitiveText style={styles.title}>{title}</SensitiveText>
        </Pressable>
        {isOpen && <LongText text={body} title={articleTitle} />}
      </View>
    )
  })
}

const useStyles = themedStyles(theme => ({
  section: {
    gap: 12,
    marginHorizontal: SideMargin,
    paddingVertical: 15,
    borderTopWidth: 1,
    borderColor: LightGrey2,
  },
  row: {flexDirection: 'row', gap: 11},
  pressed: {opacity: 0.7},
  arrow: {marginTop: 6, color: readableOnWhite(theme.PrimaryColor)},
  title: {flex: 1, ...SectionTitle, color: DravonelBlack},
}))

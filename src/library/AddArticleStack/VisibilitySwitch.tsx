/*
 * Offers the two visibilities of a post as a group of radio rows, each with a coloured dot, a
 * title and two lines of explanation. The rows come from a fixed table, and the choice itself is
 * held by the parent: a press just reports the status, and the tick moves once the parent passes
 * it back as selected.
 */
import Check from 'lucide-react-native/icons/check'
import {View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey, LightGrey, MiddleGrey2} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {NoteText, RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {VisibilityStatus} from '@/state/records/article'

interface Props {
  selected: VisibilityStatus
  /**
   * Also called when the row that is selected already is pressed.
   */
  onSelect: (status: VisibilityStatus) => void
}

/**
 * The text is a translation key and the stem of two more: the public row also reads
 * ARTICLE_VISIBILITY_STATUS_PUBLIC_LINE1 and _LINE2, so a new row needs all three. The table's
 * order is the order on the screen, and the dividing line is tied to the internal status, which
 * therefore has to stay second.
 */
const rows = [
  {status: VisibilityStatus.Public, text: 'ARTICLE_VISIBILITY_STATUS_PUBLIC', dot: '#2fad3b'},
  {status: VisibilityStatus.Internal, text: 'ARTICLE_VISIBILITY_STATUS_INTERNAL', dot: '#1360cc'},
] as const

/** Who may read a post. */
export function VisibilitySwitch({selected, onSelect}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  return (
    <View role="radiogroup" style={styles.box}>
      {rows.map(({status, text, dot}) => (
        <PressArea
          key={text}
          role="radio"
          aria-checked={status === selected}
          onPress={() => onSelect(status)}
          style={[styles.row, status === VisibilityStatus.Internal && styles.second]}
          hoveredGround={LightGrey}
        >
          <View style={[styles.dot, {backgroundColor: dot}]} />
          <View style={styles.words}>
            <SensitiveText style={styles.title}>{translate(text)}</SensitiveText>
            <SensitiveText style={styles.line}>{translate(`${text}_LINE1`)}</SensitiveText>
            <SensitiveText style={styles.line}>{translate(`${text}_LINE2`)}</SensitiveText>
          </View>
          {status === selected && <Icon of={Check} color={styles.mark.color} />}
        </PressArea>
      ))}
    </View>
  )
}

/**
 * The box clips what reaches over its round corners, so the rows draw their outline 2 inwards,
 * where it isn't cut off.
 */
const useStyles = themedStyles(theme => ({
  box: {borderWidth: 1, borderRadius: 12, borderColor: MiddleGrey2, overflow: 'hidden'},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, outlineOffset: -2},
  second: {borderTopWidth: 1, borderColor: MiddleGrey2},
  dot: {alignSelf: 'flex-start', width: 10, height: 10, marginTop: 6, borderRadius: 5},
  words: {flex: 1},
  title: {...RowTitle, color: DravonelBlack},
  line: {...NoteText, color: GraphiteGrey},
  mark: {color: readableOnWhite(theme.PrimaryColor)},
}))

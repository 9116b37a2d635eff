/*
 * Draws a chip with a paperclip, the number of files and an arrow; the whole chip is the button.
 * It neither knows the files nor scrolls: the caller passes the count and does the leading in
 * onPress.
 */
import ArrowDown from 'lucide-react-native/icons/arrow-down'
import Paperclip from 'lucide-react-native/icons/paperclip'

import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {readableOnWhite} from '@/core/theme/contrast'
import {LabelText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'

/** Tells beneath the title that there are files at the end, and leads to them. */
export function AttachmentsSummary({count, onPress}: {count: number; onPress: () => void}) {
  const translate = useTranslate()
  const styles = useStyles()
  // Taken from the text style, so that both icons keep the colour of the words when the theme
  // changes.
  const {color} = styles.text
  // 3 takes the plural key, 1 the singular. 0 would take the singular as well, so leaving out the
  // chip is up to the caller.
  const noun = translate(count > 1 ? 'ARTICLE_ATTACHMENTS' : 'ARTICLE_ATTACHMENT')
  return (
    <Touchable onPress={onPress} style={styles.chip}>
      <Icon of={Paperclip} size={20} color={color} />
      <SensitiveText style={styles.text}>{`${count} ${noun.toLocaleLowerCase()}`}</SensitiveText>
      <Icon of={ArrowDown} size={18} color={color} />
    </Touchable>
  )
}

const useStyles = themedStyles(theme => ({
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 8,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: theme.LighterColor3,
  },
  text: {...LabelText, color: readableOnWhite(theme.PrimaryColor)},
}))

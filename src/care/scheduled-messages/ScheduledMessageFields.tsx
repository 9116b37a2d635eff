/*
 * Draws the fields that the form for a new message and the one for a waiting message have in
 * common. It keeps no state: each input hands a whole new set of words to write, and the owner
 * passes them back in as words.
 */
import {View} from 'react-native'

import {Switch} from '@/components/controls/Switch'
import {FormView} from '@/components/form-view'
import {SensitiveText} from '@/components/SensitiveText'
import {parseDate} from '@/core/text/dates'
import {DravonelBlack, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import type {ScheduledWords} from './scheduled-words'

/**
 * Words is generic so that a caller's further fields survive typing. The form for a waiting
 * message carries opened along, and the spread in each handler keeps it; without it, a save could
 * not tell what the change began from.
 */
interface Props<Words> {
  words: Words
  /**
   * Replaces the words as a whole, so a handler must spread the present ones and then set its own
   * field.
   */
  write: (words: Words) => void
  isBusy: boolean
}

/** When it is sent, its text, and whether the patient is to confirm it. */
export function ScheduledMessageFields<Words extends ScheduledWords>({
  words,
  write,
  isBusy,
}: Props<Words>) {
  const translate = useTranslate()
  const styles = useStyles()
  // Used twice: as the visible text and as the label of the switch itself.
  const confirmation = translate('SCHEDULE_MESSAGE_READ_CONFIRMATION_LABEL')
  return (
    <>
      <FormView.DateInput
        label={translate('SCHEDULE_MESSAGE_DATE_AND_TIME_LABEL')}
        mode="datetime"
        onlyFutureDates
        value={parseDate(words.time)}
        onChangeDate={time => write({...words, time: time ?? ''})}
      />
      <FormView.TextInput
        multiline
        placeholder={translate('SCHEDULE_MESSAGE_TEXT_INPUT_PLACEHOLDER')}
        value={words.message}
        onChangeText={message => write({...words, message})}
        editable={!isBusy}
      />
      <View style={styles.row}>
        <SensitiveText style={styles.label}>{confirmation}</SensitiveText>
        <Switch
          label={confirmation}
          value={words.readConfirmationRequired}
          onValueChange={readConfirmationRequired => write({...words, readConfirmationRequired})}
        />
      </View>
    </>
  )
}

/**
 * The label may shrink, so a long translation wraps beside the switch instead of pushing it out of
 * the row.
 */
const useStyles = themedStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 64,
    marginHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderColor: LightGrey2,
  },
  label: {flexShrink: 1, ...BodyText, color: DravonelBlack},
}))

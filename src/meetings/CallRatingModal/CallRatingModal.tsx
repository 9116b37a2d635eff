/*
 * Shows the stars, and for a rating from 1 to 4 also the predefined answers and a field for own
 * words. The rating, the answers and the sending live in useCallRatingModal; just the focus of the
 * field is kept here. Each change goes to the hook and comes back as a new value, and the submit
 * button hands over to its onSubmit.
 */
import {useState} from 'react'
import {StyleSheet, TextInput, View} from 'react-native'

import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {Button} from '@/components/controls/Button'
import {Checkbox} from '@/components/controls/Checkbox'
import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, DravonelBlack, GraphiteGrey, MiddleGrey2} from '@/core/theme/colors'
import {NoOutlineInWeb} from '@/core/theme/sizes'
import {BodyText, DialogTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {predefinedAnswers} from './feedback'
import {StarSelect} from './StarSelect'
import {useCallRatingModal} from './useCallRatingModal'

/**
 * Counted in characters, and for the typed words alone: the checked answers are added to the
 * feedback later and do not use it up.
 */
const longestAnswer = 300

/** Asks after a call how well people heard and saw each other. */
export function CallRatingModal(props: ActionModalProps<ActionModals['CallRating']>) {
  // A rating of 0 means that no star was pressed yet. It keeps the submit button disabled and the
  // questions hidden; 5 hides the questions as well, as there is nothing to complain about.
  const {rating, ...modal} = useCallRatingModal(props)
  const translate = useTranslate()
  const [isFocused, setFocused] = useState(false)
  // Serves as the field's label, too, since a placeholder is no longer seen once something is
  // typed.
  const placeholder = translate('CALL_RATING_FEEDBACK_PLACEHOLDER')

  // While isSending holds, the button is disabled as well as loading, so a second press cannot
  // send the rating again.
  return (
    <View style={styles.content}>
      <SensitiveText role="heading" style={styles.title}>
        {translate('CALL_RATING_TITLE')}
      </SensitiveText>
      <StarSelect selectedRating={rating} onChange={modal.onRatingChange} />
      {rating > 0 && rating < 5 && (
        <>
          <View style={styles.answers}>
            {Object.entries(predefinedAnswers).map(([subject, answers]) => (
              <View key={subject} style={styles.group}>
                {answers.map(answer => (
                  <Checkbox
                    key={answer}
                    checked={modal.checkedPredefinedAnswers.includes(answer)}
                    label={translate(answer)}
                    onChange={modal.onPredefinedAnswerChange(answer)}
                  />
                ))}
              </View>
            ))}
          </View>
          <TextInput
            multiline
            scrollEnabled={false}
            maxLength={longestAnswer}
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor={GraphiteGrey}
            value={modal.freeFormAnswer}
            onChangeText={modal.onFreeFormAnswerChange}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            style={[styles.field, isFocused && styles.focused]}
          />
        </>
      )}
      <View style={styles.button}>
        <Button
          text={translate('GENERIC_SUBMIT')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          disabled={rating === 0 || modal.isSending}
          loading={modal.isSending}
          onPress={modal.onSubmit}
        />
      </View>
    </View>
  )
}

/**
 * Each group of answers asks for 320 and the gap takes 24, so two stand side by side from a width
 * of 664 and wrap below that. The field starts at 4 * 24 + 2 * 10 = 116, where the 20 is its own
 * vertical padding, and does not scroll inside. On focus the shadow adds a pixel around the border
 * without changing borderWidth, so nothing shifts.
 */
const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: 20},
  title: {...DialogTitle, color: DravonelBlack, textAlign: 'center'},
  /** Two columns where there is room for them. */
  answers: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 24,
    rowGap: 8,
  },
  group: {flexGrow: 1, flexShrink: 1, flexBasis: 320},
  field: {
    alignSelf: 'stretch',
    minHeight: 4 * 24 + 2 * 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: MiddleGrey2,
    borderRadius: 10,
    ...BodyText,
    color: DravonelBlack,
    textAlignVertical: 'top',
    ...NoOutlineInWeb,
  },
  focused: {borderColor: Cerulean, boxShadow: `0 0 0 1px ${Cerulean}`},
  button: {width: '100%', maxWidth: 440},
})

import type {RefObject} from 'react'
import {StyleSheet, type TextInput, View} from 'react-native'

import {
  answerOf,
  cancelEdit,
  fieldOf,
  type Questionnaire,
  writeAnswer,
} from '@/backend/care/forms/questionnaire'
import {Composer} from '@/components/composer/Composer'
import {FormWidth} from '@/components/questionnaire/FormList'
import {isNative} from '@/core/device/platform'
import {useTranslate} from '@/core/translate'
import {useAnswering} from './useQuestionnaire'

interface Props {
  questionnaire: Questionnaire
  inputRef: RefObject<TextInput | null>
  /** Nothing is left to answer, and no answer is being changed. */
  isOpen: boolean
  onSend: (text: string) => void
}

export function AnswerField({questionnaire, inputRef, isOpen, onSend}: Props) {
  const translate = useTranslate()
  const text = useAnswering(questionnaire, answering => fieldOf(answering).text)

  /** On phones, whoever leaves the field has changed their mind; a text that was begun stays. */
  const leaveEdit = (isFocused: boolean) => {
    const {form, editing} = questionnaire
    const isChanged = editing && fieldOf(questionnaire).text !== answerOf(form, editing)
    if (isNative && !isFocused && !isChanged) cancelEdit(questionnaire)
  }

  return (
    <View style={styles.field}>
      <Composer
        atBottom
        takesBlanks
        inputRef={inputRef}
        placeholder={translate('FORM_SUBMIT_ANSWER_PLACEHOLDER')}
        editable={isOpen}
        controlledValue={text}
        onChange={next => writeAnswer(questionnaire, next)}
        onSendButtonPress={onSend}
        onFocusChange={leaveEdit}
      />
    </View>
  )
}

const styles = StyleSheet.create({field: FormWidth})

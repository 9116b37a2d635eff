import {StyleSheet, View} from 'react-native'

import {FormBadge} from '@/components/questionnaire/FormBadge'
import {FormMessageBubble} from '@/components/questionnaire/FormMessageBubble'
import {type FormItem, TYPE} from '@/components/questionnaire/form-items'
import {useTranslate} from '@/core/translate'

interface Props {
  item: FormItem
  numberOfQuestions: number
  /** The question whose answer is being changed. */
  editing?: number
  /** Answers that have failed, by the numbers of their questions. */
  unsaved?: Record<number, string>
  onPressAnswer: (questionNumber: number) => void
}

const frames = {
  [TYPE.INTRO]: {sign: 'form', status: 'FORM_MESSAGE_BUBBLE_INTRODUCTION_LABEL'},
  [TYPE.EPILOGUE]: {sign: 'end', status: 'FORM_MESSAGE_BUBBLE_EPILOGUE_TITLE'},
} as const

/** A part of a form as its patient sees it: the clinic asks at the left. */
export function TalkItem({item, numberOfQuestions, editing, unsaved, onPressAnswer}: Props) {
  const translate = useTranslate()
  if (item.type !== TYPE.QUESTION) {
    const {sign, status} = frames[item.type]
    return (
      <FormMessageBubble
        iconContent={<FormBadge sign={sign} />}
        text={item.text}
        status={translate(status)}
      />
    )
  }
  const {question, answer, questionNumber} = item
  const place = {questionNumber, numberOfQuestions}
  const isEditing = editing === questionNumber
  return (
    <View style={styles.pair}>
      <FormMessageBubble
        iconContent={<FormBadge sign="form" />}
        text={question}
        status={translate('FORM_MESSAGE_BUBBLE_QUESTION_LABEL', place)}
      />
      {answer ? (
        <FormMessageBubble
          outgoing
          editing={isEditing}
          text={answer}
          status={
            isEditing
              ? translate('FORM_MESSAGE_BUBBLE_EDITING_TEXT')
              : unsaved && questionNumber in unsaved
                ? translate('FORM_SUBMIT_ANSWER_ERROR')
                : translate('FORM_MESSAGE_BUBBLE_ANSWER_TEXT', place)
          }
          onPress={() => onPressAnswer(questionNumber)}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({pair: {gap: 8}})

import {StyleSheet, View} from 'react-native'
import type {FormQuestion} from '@/api-clients/forms'
import {useTranslate} from '@/core/translate'
import {FormBadge} from './FormBadge'
import {FormMessageBubble} from './FormMessageBubble'

interface Props extends Pick<FormQuestion, 'questionNumber' | 'question' | 'answer'> {
  numberOfQuestions: number
}

/** As the clinic reads it: what it has asked at the right and, when there is one, the answer at the left. */
export function AnsweredQuestion({question, answer, ...place}: Props) {
  const translate = useTranslate()
  return (
    <View style={styles.pair}>
      <FormMessageBubble
        outgoing
        text={question}
        status={translate('FORM_MESSAGE_BUBBLE_QUESTION_LABEL', place)}
      />
      {answer ? (
        <FormMessageBubble
          iconContent={<FormBadge sign="answer" />}
          text={answer}
          status={translate('FORM_MESSAGE_ANSWER_LABEL_REPRESENTATIVE', place)}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({pair: {gap: 8}})

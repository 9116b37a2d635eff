import type {FormQuestion, IndividualForm} from '@/api-clients/forms'
import type {Progress} from '@/backend/care/forms/progress'

export const TYPE = {QUESTION: 'question', INTRO: 'intro', EPILOGUE: 'epilogue'} as const

/** What a form shows as a conversation, from top to bottom. */
export type FormItem =
  | {type: typeof TYPE.INTRO | typeof TYPE.EPILOGUE; text: string}
  | (FormQuestion & {type: typeof TYPE.QUESTION})

/** The questions appear one after another: the first without an answer is the last to be seen. */
export const getItemsToRender = (
  form: Pick<IndividualForm, 'introduction' | 'epilogue'> | undefined,
  {questions, currentQuestionNumber, isCompleted}: Progress,
): FormItem[] => {
  if (!form) return []
  const current = questions.findIndex(
    ({questionNumber}) => questionNumber === currentQuestionNumber,
  )
  const shown = isCompleted ? questions : questions.slice(0, current + 1)
  return [
    {type: TYPE.INTRO, text: form.introduction},
    ...shown.map(question => ({...question, type: TYPE.QUESTION})),
    ...(isCompleted ? [{type: TYPE.EPILOGUE, text: form.epilogue}] : []),
  ]
}

export const keyExtractor = (item: FormItem) =>
  item.type === TYPE.QUESTION ? `question-${item.questionNumber}` : item.type

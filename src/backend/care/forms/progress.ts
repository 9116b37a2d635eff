import type {FormQuestion} from '@/api-clients/forms'

const rulesOf = ({skipOnAnswer, skipToQuestion, secondarySkip = []}: FormQuestion) =>
  skipOnAnswer && skipToQuestion
    ? [{answer: skipOnAnswer, skipToQuestion}, ...secondarySkip]
    : secondarySkip

/** Where the form goes on after this answer; nothing without a rule that fits it. */
const skipTargetOf = (question: FormQuestion) => {
  const given = question.answer?.toLowerCase() ?? ''
  return rulesOf(question).find(({answer}) =>
    answer.some(text => given.includes(text.toLowerCase())),
  )?.skipToQuestion
}

/** The questions that the skip rules keep. What has been answered stays, wherever a later change leads. */
const filterEnabledQuestions = (questions: FormQuestion[] = []) => {
  let skipTo = -1
  return questions.filter(question => {
    const isKept = Boolean(question.answer) || question.questionNumber >= skipTo
    skipTo = skipTargetOf(question) ?? skipTo
    return isKept
  })
}

/** How far a patient has come. */
export const toProgress = (form?: {form: FormQuestion[]}) => {
  const questions = filterEnabledQuestions(form?.form)
  const current = questions.find(({answer}) => !answer)
  return {questions, currentQuestionNumber: current?.questionNumber ?? -1, isCompleted: !current}
}
export type Progress = ReturnType<typeof toProgress>

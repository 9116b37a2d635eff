/** A patient's own copy of a questionnaire. The app changes nothing but its answers. */
export interface IndividualForm {
  id: string
  formTemplateId: string
  formTitle: string
  individualId: string
  organizationId: string
  /** The chat message through whose link the copy was made. */
  messageId?: string
  /** Stands before the first question. */
  introduction: string
  /** Stands after the last one, once all are answered. */
  epilogue: string
  numberOfQuestions: number
  form: FormQuestion[]
}

export interface FormQuestion {
  questionNumber: number
  question: string
  /** Missing or empty until the patient answers. */
  answer?: string
  /** With one of these texts in the answer, the form goes on at `skipToQuestion`. */
  skipOnAnswer?: string[]
  skipToQuestion?: number
  /** More rules of the same kind. The first that fits counts. */
  secondarySkip?: {answer: string[]; skipToQuestion: number}[]
}

/** A questionnaire that the workspace can share. */
export interface FormTemplate {
  formTemplateId: string
  formTitle: string
}

import {listOf, model, optional, plain, recordWith, text, textOrEmpty, type ValueOf} from './codec'
import {createApi, inBody, inQuery, operation} from './operation'

export interface FormQuestion {
  questionNumber: number
  question: string
  /** Missing or empty until the patient answers. */
  answer?: string
  /** With one of these texts in the answer, the form goes on at `skipToQuestion`. */
  skipOnAnswer?: string[]
  skipToQuestion?: number
  /** More rules of the same kind. The first that fits counts. */
  secondarySkip?: SkipRule[]
}
interface SkipRule {
  answer: string[]
  skipToQuestion: number
}
const SkipRule = recordWith<SkipRule>({answer: listOf(text)})
const FormQuestion = recordWith<FormQuestion>({secondarySkip: optional(listOf(SkipRule))})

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
const IndividualForm = recordWith<IndividualForm>({
  introduction: textOrEmpty,
  epilogue: textOrEmpty,
  form: listOf(FormQuestion),
})

/** A questionnaire that the workspace can share. */
export interface FormTemplate {
  formTemplateId: string
  formTitle: string
}

const NewForm = model({
  formTemplateId: text,
  individualId: text,
  organizationId: text,
  /** The message that links to the template. For the same one, the server gives the same form again. */
  messageId: optional(text),
})
export type NewForm = ValueOf<typeof NewForm>

export class FormsApi extends createApi({
  getFormTemplates: operation(
    'GET /formTemplates',
    {organizationId: inQuery(text)},
    listOf(plain<FormTemplate>()),
  ),
  createIndividualForm: operation(
    'POST /individualForms',
    {newForm: inBody(NewForm)},
    IndividualForm,
  ),
  getIndividualForm: operation('GET /individualForms/{id}', {}, IndividualForm),
  /** Replaces the whole form, so it must hold every answer. */
  updateIndividualForm: operation('PUT /individualForms/{id}', {form: inBody(IndividualForm)}),
}) {}

import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/** What `useForm` lends to the screens that go on with it. */
export interface FormBeneath<Words> {
  /** What is written in it. */
  what: string
  isOpen: () => boolean
  words: Words
  write: (words: Words) => void
  isBusy: boolean
  submit: (failureKey: string) => Promise<void>
}
type AnyForm = FormBeneath<never>

/** The form that the screens above it go on with. */
export const formBeneathReducer = createReducer(null as AnyForm | null, {
  LEND_FORM: (_, form: AnyForm) => form,
})
export const lendForm = <Words>(form: FormBeneath<Words>) => ({type: 'LEND_FORM', payload: form})

export const selectFormBeneath = <Words>({formBeneath}: RootState, what: string) =>
  formBeneath?.what === what ? (formBeneath as unknown as FormBeneath<Words>) : undefined

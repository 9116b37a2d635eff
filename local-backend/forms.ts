/*
 * Stores form templates and the copies that patients fill in, both in the lists of the world.
 */
import {randomUUID} from 'node:crypto'
import type {FormTemplate, IndividualForm, World} from './records'

/** A template whose questions are numbered as they stand. */
export const addFormTemplate = (
  {formTemplates}: World,
  {
    questions,
    ...details
  }: Omit<FormTemplate, 'form'> & {
    questions: Omit<FormTemplate['form'][number], 'questionNumber'>[]
  },
) => {
  // Numbers start at 1, so the second question gets 2.
  const form = questions.map((question, index) => ({questionNumber: index + 1, ...question}))
  const template = {...details, form}
  formTemplates.push(template)
  return template
}

/** Makes a patient's own copy of a template. */
export const addIndividualForm = (
  {individualForms}: World,
  template: FormTemplate,
  details: Pick<IndividualForm, 'individualId'> & Partial<IndividualForm>,
) => {
  // The clone keeps answers in one copy from reaching the template or other copies. The details
  // come last and can replace anything set before them, even the id.
  const form = {
    id: randomUUID(),
    ...structuredClone(template),
    numberOfQuestions: template.form.length,
    ...details,
  }
  individualForms.push(form)
  return form
}

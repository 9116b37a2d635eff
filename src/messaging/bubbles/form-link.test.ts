import {isFormLink, toFormLink} from './form-link'

test.each([
  ['/form/abc-1', true, {formId: 'abc-1'}],
  ['/formTemplate/t1', true, {formTemplateId: 't1'}],
  ['/formTemplate/t1?x=1', true, {}],
  ['/form/a/b', true, {}],
  ['https://clinic.example/form/a', false, {}],
])('%s opens a form: %s %j', (link, isLink, ids) => {
  expect(isFormLink(link)).toBe(isLink)
  expect(toFormLink(link, 'm1')).toEqual({messageId: 'm1', ...ids})
})

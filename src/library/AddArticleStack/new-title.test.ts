/*
 * Checks the title that the editor begins with, for a changed post and a copied one.
 */
import {EDIT_MODE_DUPLICATE, EDIT_MODE_EDIT} from '@/core/settings/constants'
import {getNewTitleFromArticle} from './new-title'

const translate = () => 'Copy'
const long = (length: number) => 'x'.repeat(length)

// The ending takes 7 characters with its space, so 243 just fit into 250.
test.each([
  [EDIT_MODE_EDIT, 'Flu season', 'Flu season'],
  [EDIT_MODE_DUPLICATE, 'Flu season', 'Flu season (Copy)'],
  [EDIT_MODE_DUPLICATE, 'Flu season (Copy)', 'Flu season Copy (Copy)'],
  [EDIT_MODE_DUPLICATE, long(243), `${long(243)} (Copy)`],
  [EDIT_MODE_DUPLICATE, long(244), `${long(240)}... (Copy)`],
])('to %s "%s" begins with "%s"', (mode, title, expected) => {
  expect(getNewTitleFromArticle(mode, translate, title)).toBe(expected)
})

/*
 * Checks that names are decoded, queries dropped, and a missing ending or name filled in.
 */
import {toPdfName} from './to-pdf-name'

test.each([
  ['https://files.example/forms/Knee%20check-up.pdf?token=a/b.pdf', 'Knee check-up.pdf'],
  ['https://files.example/1a2b', '1a2b.pdf'],
  ['https://files.example/', 'export.pdf'],
])('%s is saved as "%s"', (address, name) => {
  expect(toPdfName(address)).toBe(name)
})

/*
 * Pins down which names are refused: blank ones and those with emoji, while plain digits, signs
 * and other scripts pass.
 */
import {checkWorkspaceName} from './check-workspace-name'

const emoji = 'emoji-in-workspace-name'

test.each([
  ['', true],
  ['   ', true],
  ['Klinik #1 (24*7) ™', false],
  ['Клініка', false],
  ['Klinik 😀', emoji],
  ['Klinik 👋🏽', emoji],
  ['Klinik 🇸🇪', emoji],
  ['Klinik 1️⃣', emoji],
  ['Klinik ❤️', emoji],
])('the name "%s" gives %s', (name, error) => {
  expect(checkWorkspaceName(name)).toBe(error)
})

import {readableOnWhite, textOn} from './contrast'

test.each([
  ['the own blue', '#1360cc', '#ffffff', '#1360cc'],
  ['dark green', '#14532d', '#ffffff', '#14532d'],
  ['pale yellow', '#FFE98A', '#222222', '#222222'],
  ['an unknown notation', 'teal', '#ffffff', 'teal'],
])('%s', (_, colour, text, onWhite) => {
  expect(textOn(colour)).toBe(text)
  expect(readableOnWhite(colour)).toBe(onWhite)
})

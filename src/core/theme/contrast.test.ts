/*
 * Checks which text colour goes on a ground, and how far that ground's colour is darkened to be
 * read on white.
 */
import {readableOnWhite, textOn} from './contrast'

test.each([
  ['the own blue', '#1360cc', '#ffffff', '#1360cc'],
  ['dark green', '#14532d', '#ffffff', '#14532d'],
  ['coral', '#f16a6d', '#222222', '#a84a4c'],
  ['pale yellow', '#FFE98A', '#222222', '#766c40'],
  ['between pale and dark', '#e0503a', '#000000', '#b6412f'],
])('text on %s, and in it', (_, colour, text, onWhite) => {
  expect(textOn(colour)).toBe(text)
  expect(readableOnWhite(colour)).toBe(onWhite)
})

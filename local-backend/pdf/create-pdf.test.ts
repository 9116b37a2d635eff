/*
 * Reads a finished PDF back into lines of text and compares them with what was put in, so that
 * fonts, letters and line breaks are checked together.
 */
import {inflateSync} from 'node:zlib'

import {createPdf} from './create-pdf'

/** What stands on the pages, as a reader of the file copies it. */
const readLines = (pdf: Buffer) => {
  // Latin-1 maps each byte to one character, so the compressed bytes survive the way through a
  // string.
  const streams = [
    ...pdf.toString('latin1').matchAll(/FlateDecode [^>]*>>\nstream\n(.*?)\nendstream/gs),
  ]
  // Relies on the order in which createPdf writes its streams: the font, which is skipped, the
  // table of letters, then the pages.
  const [, letters = '', ...pages] = streams.map(([, bytes = '']) =>
    inflateSync(Buffer.from(bytes, 'latin1')).toString('latin1'),
  )
  // The table holds big-endian UTF-16, while Buffer decodes little-endian, hence the swap.
  const letterOf = new Map(
    [...letters.matchAll(/^<(\w{4})> <(\w+)>$/gm)].map(([, glyph, letter = '']) => [
      glyph,
      Buffer.from(letter, 'hex').swap16().toString('utf16le'),
    ]),
  )
  return [...pages.join().matchAll(/<(\w*)> Tj/g)].map(([, glyphs = '']) =>
    (glyphs.match(/.{4}/g) ?? []).map(glyph => letterOf.get(glyph)).join(''),
  )
}

test.each([
  ['doses and limits', '500 μg, 500 µg, ≤5 mg, ½ → ¼'],
  ['all alphabets of the app', 'Þórður Ægisson, Олена Їжак, Ελένη'],
  ['what the font lacks as a question mark', 'Well 😀 👍', 'Well 😀 ?'],
  ['a letter in two parts as one', 'A\u030angstro\u0308m', 'Ångström'],
])('a page shows %s', (_, text, shown = text) => {
  expect(readLines(createPdf([{text, size: 11}], 'Per'))).toEqual([shown, 'Per, 1/1'])
})

test('an address that is wider than the page goes on in the next line', () => {
  const address = `https://clinic.example/${'a-long-way/'.repeat(20)}`
  // The last line is the footer.
  const lines = readLines(createPdf([{text: `See ${address}`, size: 11}], '')).slice(0, -1)
  expect(lines.length).toBeGreaterThan(2)
  // The space after "See" is gone because the line breaks there.
  expect(lines.join('')).toBe(`See${address}`)
})

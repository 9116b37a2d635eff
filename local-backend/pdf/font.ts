import {readFileSync} from 'node:fs'
import path from 'node:path'

/** Open Sans with the letters of all the app's languages. */
const file = readFileSync(path.join(__dirname, '../../src/_assets/fonts/opensans-regular.ttf'))

const tables = new Map(
  Array.from({length: file.readUInt16BE(4)}, (_, index) => {
    const entry = 12 + index * 16
    return [file.toString('latin1', entry, entry + 4), file.readUInt32BE(entry + 8)]
  }),
)
const table = (name: string) => tables.get(name) ?? 0

const unitsPerEm = file.readUInt16BE(table('head') + 18)
const lastAdvance = file.readUInt16BE(table('hhea') + 34) - 1
const glyphCount = file.readUInt16BE(table('maxp') + 4)

/** The widths of all glyphs, in thousandths of the font's size. */
const widths = Array.from({length: glyphCount}, (_, glyph) =>
  Math.round(
    (file.readUInt16BE(table('hmtx') + Math.min(glyph, lastAdvance) * 4) * 1000) / unitsPerEm,
  ),
)

/** Reads which glyph draws which letter: ranges of letters, each with its rule. */
const readGlyphs = () => {
  const cmap = table('cmap')
  const subtables = Array.from(
    {length: file.readUInt16BE(cmap + 2)},
    (_, index) => cmap + file.readUInt32BE(cmap + 8 + index * 8),
  )
  const start = subtables.find(offset => file.readUInt16BE(offset) === 4)
  if (start === undefined) throw new Error('The font has no table of letters')
  const size = file.readUInt16BE(start + 6)
  const glyphs = new Map<number, number>()
  for (let range = 0; range < size; range += 2) {
    const last = file.readUInt16BE(start + 14 + range)
    const first = file.readUInt16BE(start + 16 + size + range)
    const shift = file.readUInt16BE(start + 16 + size * 2 + range)
    const listPosition = start + 16 + size * 3 + range
    const list = file.readUInt16BE(listPosition)
    for (let letter = first; letter <= last && letter < 0xffff; letter += 1) {
      const listed = list && file.readUInt16BE(listPosition + list + (letter - first) * 2)
      const glyph = list ? listed && listed + shift : letter + shift
      if (glyph) glyphs.set(letter, glyph & 0xffff)
    }
  }
  return glyphs
}

export const font = {file, widths, glyphs: readGlyphs()}

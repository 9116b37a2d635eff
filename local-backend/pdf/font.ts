import {readFileSync} from 'node:fs'
import path from 'node:path'

/** DejaVu Sans: besides letters it has what doses and findings are written with, such as μ, ≤ and →. */
const file = readFileSync(path.join(__dirname, 'dejavu-sans.ttf'))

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

/** Reads which glyph draws which letter: ranges of letters that lie side by side in the font, too. */
const readGlyphs = () => {
  const cmap = table('cmap')
  const subtables = Array.from(
    {length: file.readUInt16BE(cmap + 2)},
    (_, index) => cmap + file.readUInt32BE(cmap + 8 + index * 8),
  )
  // The format that also holds emoji.
  const start = subtables.find(offset => file.readUInt16BE(offset) === 12)
  if (start === undefined) throw new Error('The font has no table of letters')
  const glyphs = new Map<number, number>()
  for (let range = 0; range < file.readUInt32BE(start + 12); range += 1) {
    const entry = start + 16 + range * 12
    const first = file.readUInt32BE(entry)
    const last = file.readUInt32BE(entry + 4)
    const glyph = file.readUInt32BE(entry + 8)
    for (let letter = first; letter <= last; letter += 1) glyphs.set(letter, glyph + letter - first)
  }
  return glyphs
}

export const font = {file, widths, glyphs: readGlyphs()}

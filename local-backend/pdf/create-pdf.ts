/*
 * Writes a PDF file without a PDF library. Paragraphs are broken into lines by the widths of the
 * font's glyphs, the lines are placed on pages, and each page becomes a compressed stream of
 * drawing commands. The text is drawn as glyph numbers, so the file also embeds the font and a
 * table that leads from glyphs back to letters. The objects refer to each other by number, and the
 * table at the end gives the byte at which each of them starts.
 */
import {deflateSync} from 'node:zlib'

import {font} from './font'

export interface Paragraph {
  text: string
  size: number
}

/**
 * An A4 page in points, measured from its lower left corner. The margins leave 483 points for a
 * line.
 */
const WIDTH = 595
const HEIGHT = 842
const MARGIN = 56
const QUESTION_MARK = 63

/** The font's glyphs of a text. A sign that it lacks shows as "?": what was written must not change unseen. */
const glyphsOf = (text: string) =>
  Array.from(
    text
      .normalize('NFC')
      .replace(/\p{Default_Ignorable_Code_Point}/gu, '')
      .replace(/\s/g, ' '),
    letter => font.glyphs.get(letter.codePointAt(0) ?? 0) ?? font.glyphs.get(QUESTION_MARK) ?? 0,
  )

/**
 * Widths are given in thousandths of the font size. With glyphs of 600 at size 11, each takes 6.6
 * points, so 73 fit into the 483 points and 74 do not.
 */
const fits = (text: string, size: number) => {
  const width = glyphsOf(text).reduce((sum, glyph) => sum + (font.widths[glyph] ?? 0), 0)
  return width * (size / 1000) <= WIDTH - 2 * MARGIN
}

/** Breaks a paragraph into lines that fit the page, between words or else within a long one. */
const breakLines = ({text, size}: Paragraph) =>
  text.split(/\r?\n/).flatMap(line => {
    const lines = []
    let current = ''
    for (const word of line.split(' ')) {
      // Empty while the line is empty, so the first word of a line goes on to the loop over
      // letters below.
      const longer = current && `${current} ${word}`
      if (longer && fits(longer, size)) {
        current = longer
        continue
      }
      if (current) lines.push(current)
      current = ''
      // The word starts a new line and is added letter by letter, which breaks it just where it is
      // wider than the page. The loop goes by code points and does not tear a sign in two.
      for (const letter of word) {
        if (!fits(current + letter, size)) {
          lines.push(current)
          current = ''
        }
        current += letter
      }
    }
    // The last line is added even if it is empty, so an empty paragraph keeps its height as a gap.
    return [...lines, current].map(text => ({text, size}))
  })

const draw = (text: string, size: number, y: number) => {
  // Four hex digits for each glyph, as the font's Identity-H encoding reads two bytes at a time:
  // glyph 36 is written 0024.
  const glyphs = glyphsOf(text).map(glyph => glyph.toString(16).padStart(4, '0'))
  return `BT /F ${size} Tf ${MARGIN} ${y} Td <${glyphs.join('')}> Tj ET`
}

/** Places the lines from the top, on as many pages as it takes. */
const layOut = (paragraphs: Paragraph[], subject: string) => {
  // Starts with one page, so that a document without paragraphs still has one.
  const pages: string[][] = [[]]
  let y = HEIGHT - MARGIN
  for (const {text, size} of paragraphs.flatMap(breakLines)) {
    // Moves down before drawing, as y is the baseline of the text. At size 11 a line takes 16.5
    // points, which makes 44 lines from 786 down to the margin at 56.
    y -= size * 1.5
    if (y < MARGIN) {
      pages.push([])
      y = HEIGHT - MARGIN - size * 1.5
    }
    pages.at(-1)?.push(draw(text, size, y))
  }
  // Sheets of paper get mixed up.
  const toFooter = (index: number) =>
    draw(`${subject}, ${index + 1}/${pages.length}`, 9, MARGIN / 2)
  // The footers wait until all lines are placed, because the number of pages is not known before.
  // They stand at 28 points, within the bottom margin.
  return pages.map((lines, index) => [...lines, toFooter(index)].join('\n'))
}

/** For copying and searching: which letter each glyph stands for. */
const toUnicode = () => {
  const toHex = (glyph: number) => glyph.toString(16).padStart(4, '0')
  const pairs = [...font.glyphs].map(([letter, glyph]) => {
    // The table needs big-endian UTF-16, so the bytes are swapped: Å, U+00C5, becomes 00c5. A
    // letter beyond U+FFFF gets eight digits, its surrogate pair.
    const utf16 = Buffer.from(String.fromCodePoint(letter), 'utf16le').swap16()
    return `<${toHex(glyph)}> <${utf16.toString('hex')}>`
  })
  // A block may hold at most 100 entries, so 250 letters make blocks of 100, 100 and 50.
  const blocks = Array.from({length: Math.ceil(pairs.length / 100)}, (_, index) => {
    const block = pairs.slice(index * 100, index * 100 + 100)
    return `${block.length} beginbfchar\n${block.join('\n')}\nendbfchar`
  })
  return [
    '/CIDInit /ProcSet findresource begin 12 dict begin begincmap',
    '/CMapName /Letters def /CMapType 2 def',
    '1 begincodespacerange <0000> <ffff> endcodespacerange',
    ...blocks,
    'endcmap CMapName currentdict /CMap defineresource pop end end',
  ].join('\n')
}

const stream = (content: string | Buffer, more = '') => {
  // The length written must be that of the compressed bytes, by which a reader finds the end of
  // the stream.
  const bytes = deflateSync(content)
  return Buffer.concat([
    Buffer.from(`<< /Length ${bytes.length} /Filter /FlateDecode ${more}>>\nstream\n`),
    bytes,
    Buffer.from('\nendstream'),
  ])
}

/** A plain PDF document of paragraphs. Every page says whom it is about. */
export const createPdf = (paragraphs: Paragraph[], subject: string) => {
  const pages = layOut(paragraphs, subject)
  // An object's number is its place in the list plus one, and seven objects come before the pages.
  // Each page takes two numbers, itself and its content: 8 and 9, then 10 and 11. Whoever adds an
  // object before them must change this number and check the references written out in the
  // strings.
  const firstPage = 8
  const pageIds = pages.map((_, index) => firstPage + index * 2)
  const objects: (string | Buffer)[] = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageIds.map(id => `${id} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /DejaVuSans /Encoding /Identity-H /DescendantFonts [4 0 R] /ToUnicode 7 0 R >>',
    `<< /Type /Font /Subtype /CIDFontType2 /BaseFont /DejaVuSans /CIDSystemInfo << /Registry (Adobe) /Ordering (Identity) /Supplement 0 >> /FontDescriptor 5 0 R /CIDToGIDMap /Identity /W [0 [${font.widths.join(' ')}]] >>`,
    '<< /Type /FontDescriptor /FontName /DejaVuSans /Flags 4 /FontBBox [-1021 -463 1793 1232] /ItalicAngle 0 /Ascent 928 /Descent -236 /CapHeight 729 /StemV 80 /FontFile2 6 0 R >>',
    stream(font.file, `/Length1 ${font.file.length} `),
    stream(toUnicode()),
    ...pages.flatMap((content, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F 3 0 R >> >> /Contents ${firstPage + index * 2 + 1} 0 R >>`,
      stream(content),
    ]),
  ]

  const parts = [Buffer.from('%PDF-1.7\n')]
  // The bytes of the header line, including its line break. From here on, length is the offset of
  // the next object.
  let length = 9
  const offsets = objects.map((object, index) => {
    const offset = length
    const part = Buffer.concat([
      Buffer.from(`${index + 1} 0 obj\n`),
      Buffer.from(object),
      Buffer.from('\nendobj\n'),
    ])
    parts.push(part)
    length += part.length
    // Each entry must be exactly 20 bytes long, which is why there is a space before the line
    // break.
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  // By now length is the offset of the table itself, which startxref has to name. The table begins
  // with the entry for object 0, which no object uses, so its size is one more than the number of
  // objects.
  parts.push(
    Buffer.from(
      `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${length}\n%%EOF\n`,
    ),
  )
  return Buffer.concat(parts)
}

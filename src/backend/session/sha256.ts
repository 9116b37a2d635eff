/**
 * Computes SHA-256 with 32-bit integer arithmetic. The constants are derived once, at loading,
 * from the roots of the first primes. A call pads the text into blocks, expands each to 64 words
 * and mixes them into the hash of the blocks before. Each step returns a new hash array, so
 * initialHash stays intact for the next call.
 */
const primes = (count: number) => {
  const found: number[] = []
  for (let n = 2; found.length < count; n++) {
    if (found.every(prime => n % prime)) found.push(n)
  }
  return found
}

/** The first 32 bits behind the point. */
const fraction = (value: number) => ((value % 1) * 2 ** 32) | 0

const roundConstants = primes(64).map(prime => fraction(Math.cbrt(prime)))
/**
 * For 2 the root's fraction .41421356… gives 0x6a09e667. For 3 the result is above 2 ** 31 and
 * becomes negative, with the same bits.
 */
const initialHash = primes(8).map(prime => fraction(Math.sqrt(prime)))

const rotate = (word: number, by: number) => (word >>> by) | (word << (32 - by))

/** The message, a one bit, zeros and the length in bits, in blocks of 64 bytes. */
const toBlocks = (text: string) => {
  const message = new TextEncoder().encode(text)
  // The 9 are one byte for the one bit and eight for the length.
  const bytes = new Uint8Array(Math.ceil((message.length + 9) / 64) * 64)
  bytes.set(message)
  bytes[message.length] = 0x80
  const blocks = new DataView(bytes.buffer)
  // DataView writes the highest byte first by default, as SHA-256 requires.
  blocks.setUint32(bytes.length - 4, message.length * 8)
  return blocks
}

const toWords = (blocks: DataView, start: number) => {
  const words: number[] = []
  const at = (index: number) => words[index] ?? 0
  for (let i = 0; i < 16; i++) words.push(blocks.getInt32(start + i * 4))
  for (let i = 16; i < 64; i++) {
    const a = at(i - 15)
    const b = at(i - 2)
    const mixedA = rotate(a, 7) ^ rotate(a, 18) ^ (a >>> 3)
    const mixedB = rotate(b, 17) ^ rotate(b, 19) ^ (b >>> 10)
    words.push((at(i - 16) + mixedA + at(i - 7) + mixedB) | 0)
  }
  return words
}

const addBlock = (hash: number[], words: number[]) => {
  let state = hash
  for (const [i, word] of words.entries()) {
    const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0, g = 0, h = 0] = state
    const mixedE = rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25)
    const mixedA = rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22)
    const choice = (e & f) ^ (~e & g)
    const majority = (a & b) ^ (a & c) ^ (b & c)
    // This sum may outgrow 32 bits but stays exact as a number, so cutting it in the new state is
    // enough.
    const next = h + mixedE + choice + (roundConstants[i] ?? 0) + word
    state = [(next + mixedA + majority) | 0, a, b, c, (d + next) | 0, e, f, g]
  }
  return hash.map((word, i) => (word + (state[i] ?? 0)) | 0)
}

/** The SHA-256 digest as hexadecimal text. The browser's own one is missing on pages without https. */
export const sha256 = (text: string) => {
  const blocks = toBlocks(text)
  let hash = initialHash
  for (let start = 0; start < blocks.byteLength; start += 64) {
    hash = addBlock(hash, toWords(blocks, start))
  }
  // The shift makes negative words unsigned, and the padding keeps leading zeros: -1 gives
  // ffffffff, 10 gives 0000000a.
  return hash.map(word => (word >>> 0).toString(16).padStart(8, '0')).join('')
}

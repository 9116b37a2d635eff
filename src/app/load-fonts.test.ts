/*
 * Replaces document.fonts by one whose load never settles.
 */
import {noOps} from '@/core/async/do-nothing'
import {loadFonts} from './load-fonts'

test('a font file that never answers does not hold up the first screen for ever', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('document', {fonts: {load: () => new Promise(noOps)}})
  // The expectation is attached before the clock moves, so the rejection finds a handler when it
  // comes.
  const loading = expect(loadFonts()).rejects.toThrow('No answer')
  await vi.advanceTimersByTimeAsync(8_000)
  await loading
  vi.unstubAllGlobals()
})

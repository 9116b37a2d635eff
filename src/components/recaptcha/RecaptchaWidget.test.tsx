import {render} from '@testing-library/react'
import {createRef} from 'react'

import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {RecaptchaWidget} from './RecaptchaWidget'

type Answers = Record<'callback' | 'error-callback', (proof?: string) => void>

/** Stands in for Google's script, which answers as the test says. */
const letGoogle = (answer: (answers: Answers) => void) => {
  // Filled by render and read by execute, in the order in which the widget calls them.
  let answers: Answers
  const grecaptcha = {
    ready: (callback: () => void) => callback(),
    render: (_: HTMLElement, options: Answers) => {
      answers = options
    },
    execute: () => answer(answers),
  }
  Object.assign(window, {grecaptcha})
}

const runCheck = (script: 'load' | 'error' = 'load') => {
  const showRef = createRef<() => Promise<string>>()
  render(<RecaptchaWidget siteKey="key" showRef={showRef} />)
  const proof = showRef.current?.()
  // The script element is already there, because the check adds it before it first waits.
  document.querySelector('script[src*="recaptcha"]')?.dispatchEvent(new Event(script))
  return proof
}

const showAndClosePictures = async () => {
  const frame = document.createElement('iframe')
  frame.src = 'about:blank#/recaptcha/api2/bframe'
  document.body.append(frame)
  for (const visibility of ['visible', 'hidden']) {
    // Without the pause, both changes would be reported together and the frame would never be seen
    // as visible.
    await timeout(100)
    frame.style.visibility = visibility
  }
}

afterEach(() => {})

// Must come first: after a successful load, an error event no longer changes anything.
test('a check that could not be loaded is loaded again', async () => {
  await expect(runCheck('error')).rejects.toThrow('could not be loaded')
  letGoogle(({callback}) => callback('proof'))
  expect(await runCheck()).toBe('proof')
})

test.each([
  ['fails', (answers: Answers) => answers['error-callback'](), 'failed'],
  ['is closed by the person', showAndClosePictures, 'was closed'],
  ['never answers', noOps, 'No answer'],
])('a check that %s ends', async (_, answer, reason) => {
  vi.useFakeTimers()
  letGoogle(answer)
  // The expectation is attached before the clock moves, so that the rejection finds somebody who
  // handles it.
  const ending = expect(runCheck()).rejects.toThrow(reason)
  // As long as the whole time for a check, which the one without an answer needs; the closed one
  // ends after about 2.2 seconds.
  await vi.advanceTimersByTimeAsync(120_000)
  await ending
})

/*
 * Checks which tags become formatted runs and which stay as plain characters, and that a run can
 * be used by mouse and by keyboard.
 */
import {fireEvent, render, screen} from '@testing-library/react'

import {FormattedText} from './FormattedText'

// Only a pair with the same name on one line is a run. The inner link stays visible although the
// map knows it, because the content of a run isn't split again. A pair without a format, like
// "other", still loses its tags.
test.each([
  ['a run without its tags', 'New: <marked>Elsa</marked>!', 'New: Elsa!'],
  ['a run that nobody formats', 'Hi <other>Elsa</other>', 'Hi Elsa'],
  ['a lone tag before a run', 'a <b> c <marked>Elsa</marked>', 'a <b> c Elsa'],
  ['a tag inside a run', '<marked>a <link>b</link></marked>', 'a <link>b</link>'],
  ['a pair split by a line break', '<marked>a\nb</marked>', '<marked>a\nb</marked>'],
  ['less and more', '1 < 2 > 0', '1 < 2 > 0'],
  ['nothing', '', ''],
])('shows %s', (_, text, shown) => {
  // The text content leaves out all elements, so it shows just the characters that people read.
  const {container} = render(<FormattedText text={text} formatMap={{marked: {}, link: {}}} />)
  expect(container.textContent).toBe(shown)
})

test('each run calls its own handler, by press and by Enter', () => {
  const [apple, google] = [vi.fn(), vi.fn()]
  render(
    <FormattedText
      text="Get it: <link1>App Store</link1> or <link2>Google Play</link2>"
      formatMap={{link1: {onPress: apple}, link2: {onPress: google}}}
    />,
  )
  fireEvent.click(screen.getByText('App Store'))
  // A run with a press handler is exposed as a link, and its name is the text between the tags.
  fireEvent.keyDown(screen.getByRole('link', {name: 'Google Play'}), {key: 'Enter'})
  expect(apple).toHaveBeenCalledOnce()
  expect(google).toHaveBeenCalledOnce()
})

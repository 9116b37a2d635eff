import {openURLAsPopup} from './open-as-popup'
import {openInBrowser} from './open-in-browser'

test.each([
  ['a page', openInBrowser],
  ['a chat', openURLAsPopup],
])('a double click on %s opens one window, and a later one another', (what, open) => {
  vi.useFakeTimers()
  const opened = vi.spyOn(window, 'open').mockReturnValue(null)
  const press = () => open(`https://clinic.example/${what}`)
  press()
  vi.advanceTimersByTime(200)
  press()
  expect(opened).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1_000)
  press()
  expect(opened).toHaveBeenCalledTimes(2)
})

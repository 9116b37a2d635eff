import {AppState, Keyboard} from 'react-native'

let lastTouch = Number.NEGATIVE_INFINITY

/** Called at every touch of the screen. */
export const noteTouch = () => {
  lastTouch = performance.now()
}
// Whoever comes back to the app has something in mind.
AppState.addEventListener('change', noteTouch)

/** Whether nobody types or presses anything: what opens now takes no press that was meant for something else. */
export const areHandsStill = () => !Keyboard.isVisible() && performance.now() - lastTouch >= 2_000

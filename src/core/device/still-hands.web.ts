const last = {key: Number.NEGATIVE_INFINITY, press: Number.NEGATIVE_INFINITY}
const inputs = {
  keydown: 'key',
  input: 'key',
  // Whoever comes back to the app goes on typing.
  visibilitychange: 'key',
  pointerdown: 'press',
  pointerup: 'press',
} as const

for (const [name, kind] of Object.entries(inputs)) {
  const note = () => {
    last[kind] = performance.now()
  }
  window.addEventListener(name, note, true)
}

/** Whether nobody types or presses anything: what opens now takes neither a letter nor a press that was meant for something else. */
export const areHandsStill = () =>
  performance.now() - last.key >= 10_000 && performance.now() - last.press >= 2_000

interface KeyDown {
  key: string
  preventDefault: () => void
}

/** Browsers press checkboxes and the like with the space bar, which would scroll elsewhere. */
export const pressOnSpace = (press: () => void) => (event: KeyDown) => {
  if (event.key !== ' ') return
  event.preventDefault()
  press()
}

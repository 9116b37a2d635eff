/** What a press is meant for must not move away before it ends: the press would be lost. */
export const afterPress = (action: () => void) => {
  if (!document.querySelector(':active')) return action()
  window.addEventListener('mouseup', action, {once: true, capture: true})
}

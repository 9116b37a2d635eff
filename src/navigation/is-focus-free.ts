/** In browsers: whatever had the focus is gone, or can't be used any more. */
export const isFocusFree = () => {
  const {activeElement, body} = document
  return activeElement === body || Boolean(activeElement?.closest('[inert]'))
}

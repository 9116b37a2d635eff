/** Whether each bracket of a kind, like "()", has its other half in the text. */
export const hasWholeBrackets = (text: string, [opening, closing]: string) => {
  let open = 0
  for (const sign of text) {
    if (sign === opening) open += 1
    if (sign === closing) open -= 1
    if (open < 0) return false
  }
  return open === 0
}

/** Where the pictures of a call stand. Sizes and shifts are percentages of the window. */
export const arrangeTiles = (count: number, isWide: boolean) => {
  const columns = isWide || count > 3 ? 2 : 1
  // Two pictures side by side don't fill a wide window.
  const rows = Math.max(2, Math.ceil(count / columns))
  const lastRow = Math.ceil(count / columns) - 1
  return {
    width: `${100 / columns}%`,
    height: `${100 / rows}%`,
    /** Those at the lower edge lie under the buttons. */
    isUnderButtons: (index: number) =>
      lastRow === rows - 1 && Math.floor(index / columns) === lastRow,
  } as const
}

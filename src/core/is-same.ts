/** Whether two values hold the same, as far as JSON can tell. */
export const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(one) === JSON.stringify(other)

/**
 * What somebody has added to a list (true) and taken away (false). The server takes whole lists only: one that is made
 * from the list on the screen would undo what a colleague has changed in the meantime.
 */
export type ListChanges = Record<string, boolean>

export const changesBetween = (shown: string[], chosen: string[]): ListChanges =>
  Object.fromEntries([
    ...chosen.filter(item => !shown.includes(item)).map(item => [item, true]),
    ...shown.filter(item => !chosen.includes(item)).map(item => [item, false]),
  ])

export const applyChanges = (stored: string[], changes: ListChanges) => [
  ...stored.filter(item => changes[item] !== false),
  ...Object.keys(changes).filter(item => changes[item] && !stored.includes(item)),
]

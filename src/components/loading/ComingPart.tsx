/** Stands where a dialog, sheet or bubble of a feature will be. */
export const ComingPart = () => null

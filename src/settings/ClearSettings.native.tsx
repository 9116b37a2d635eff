/** Phones clear an app's data in their own settings. */
export const ClearSettings = () => null

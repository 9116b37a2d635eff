/** Phones have the whole app. */
export const reloadIfOutdated = async () => {}

/** The browser's cache is its own business. */
export const clearCacheFolder = async (_name: string) => {}

/** Hears what other tabs of the browser change; the key is null when all is cleared. Gives a function that ends it. */
export const onStorageChange = (
  handler: (change: Pick<StorageEvent, 'key' | 'oldValue' | 'newValue'>) => void,
) => {
  window.addEventListener('storage', handler)
  return () => window.removeEventListener('storage', handler)
}

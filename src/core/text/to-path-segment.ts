/** An id as one part of an address, and nothing but that. */
export const toPathSegment = (id: string, name = 'An id') => {
  // Encoding leaves dots alone, and with them the call would reach another address.
  if (['', '.', '..'].includes(id)) throw new Error(`${name} can't be "${id}".`)
  return encodeURIComponent(id)
}

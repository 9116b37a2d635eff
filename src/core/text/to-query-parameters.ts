/**
 * Encodes names and values before joining them, so an "&" or "=" inside one can't split a pair; an
 * empty record gives an empty string.
 */
export const toQueryParameters = (values: Record<string, string>) =>
  Object.entries(values)
    .map(pair => pair.map(encodeURIComponent).join('='))
    .join('&')

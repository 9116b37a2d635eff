/** Keeps the result for each object: of a list of thousands, one is new at a time. */
export const rememberFor = <Source extends object, Result>(convert: (source: Source) => Result) => {
  const results = new WeakMap<Source, Result>()
  return (source: Source) => {
    const known = results.get(source)
    if (known !== undefined) return known
    const result = convert(source)
    results.set(source, result)
    return result
  }
}

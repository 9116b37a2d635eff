/** "Anna Maria Berg" is "Anna Maria B.". */
export const formatResolver = (name: string) => {
  const words = name.split(' ')
  const [initial = ''] = words.pop() ?? ''
  return [...words, `${initial}.`].join(' ')
}

/** The file's own name, without what the storage adds to its address. */
export const toPdfName = (address: string) => {
  const [name] = decodeURIComponent(new URL(address).pathname.split('/').at(-1) ?? '').split('.pdf')
  return `${name || 'export'}.pdf`
}

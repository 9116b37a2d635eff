/** Saves the file that lies at the address. */
export const openExportedFile = async (address: string) => {
  const response = await fetch(address)
  // What a server says in place of the file would pass for it.
  if (!response.ok) throw new Error(`The file could not be loaded: ${response.status}`)
  const file = URL.createObjectURL(await response.blob())
  const link = document.createElement('a')
  link.href = file
  link.download = decodeURIComponent(new URL(address).pathname.split('/').at(-1) ?? '')
  link.click()
  // Some browsers read it only after the press.
  setTimeout(() => URL.revokeObjectURL(file), 60_000)
}

/** What lies at an address that needs no sign-in. */
export const readJson = async (address: string) => {
  const response = await fetch(address)
  // A refusal has a JSON body too, which would pass for the document.
  if (!response.ok) throw new Error(`${response.status}`)
  return response.json()
}

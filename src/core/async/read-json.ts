import {fetchInTime} from './fetch-in-time'

/** What lies at an address that needs no sign-in. */
export const readJson = async (address: string) => {
  const response = await fetchInTime(address)
  // A refusal has a JSON body too, which would pass for the document.
  if (!response.ok) throw new Error(`${response.status}`)
  return response.json()
}

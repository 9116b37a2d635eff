import {assertOpenable} from '@/core/text/openable-link'
import {toPdfName} from './to-pdf-name'

/** Downloads the file: as it lies on another server, a link alone would open it in place of the app. */
export const openPdf = async (address: string) => {
  assertOpenable(address)
  const response = await fetch(address)
  if (!response.ok) throw new Error(`The PDF is not there: ${response.status}`)
  const link = document.createElement('a')
  link.href = URL.createObjectURL(await response.blob())
  link.download = toPdfName(address)
  link.click()
  // The browser has taken it by then.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

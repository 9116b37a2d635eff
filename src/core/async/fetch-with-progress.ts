interface Upload {
  method: string
  headers: Record<string, string>
  body: FormData
}

/** For a connection that has gone without a word. A server may need a while for a long film. */
const patience = 120_000

/** Tells, as `fetch` can't, how many percent of a file have gone out. */
export const fetchWithProgress = (
  address: string,
  {method, headers, body}: Upload,
  onProgress: (percent: number) => void,
) =>
  new Promise<Response>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open(method, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    let timer: ReturnType<typeof setTimeout>
    const waitForMore = () => {
      clearTimeout(timer)
      timer = setTimeout(() => request.abort(), patience)
    }
    request.onloadend = () => clearTimeout(timer)
    request.upload.onprogress = ({lengthComputable, loaded, total}) => {
      waitForMore()
      if (lengthComputable) onProgress(Math.floor((loaded / total) * 100))
    }
    const fail = () => reject(new TypeError('The upload failed'))
    request.onerror = fail
    request.onabort = fail
    request.onload = () => {
      const {status, statusText} = request
      const contentType = request.getResponseHeader('content-type') ?? ''
      const text = status === 204 ? null : request.responseText
      resolve(new Response(text, {status, statusText, headers: {'content-type': contentType}}))
    }
    waitForMore()
    request.send(body)
  })

interface Upload {
  method: string
  headers: Record<string, string>
  body: FormData
}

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
    request.upload.onprogress = ({lengthComputable, loaded, total}) => {
      if (lengthComputable) onProgress(Math.floor((loaded / total) * 100))
    }
    request.onerror = () => reject(new TypeError('The upload failed'))
    request.onload = () => {
      const {status, statusText} = request
      const contentType = request.getResponseHeader('content-type') ?? ''
      const text = status === 204 ? null : request.responseText
      resolve(new Response(text, {status, statusText, headers: {'content-type': contentType}}))
    }
    request.send(body)
  })

const patience = 30_000
/** For the rest of an answer that has begun, which may be long. */
const patienceWithRest = 120_000

/** A server that doesn't answer must not keep anybody waiting for ever. Sending a file may take its time. */
export const fetchInTime = async (address: string, request: RequestInit = {}) => {
  if (request.body instanceof FormData) return fetch(address, request)
  const limit = new AbortController()
  const end = () => limit.abort()
  const timer = setTimeout(end, patience)
  try {
    const response = await fetch(address, {...request, signal: limit.signal})
    setTimeout(end, patienceWithRest)
    return response
  } finally {
    clearTimeout(timer)
  }
}

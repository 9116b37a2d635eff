const patience = 30_000

/** A server that doesn't answer must not keep anybody waiting for ever. Sending a file may take its time. */
export const fetchInTime = async (address: string, request: RequestInit = {}) => {
  if (request.body instanceof FormData) return fetch(address, request)
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), patience)
  try {
    return await fetch(address, {...request, signal: limit.signal})
  } finally {
    clearTimeout(timer)
  }
}

/** A path as the server has given it. Put behind a server's address without its slash, it could name another host. */
export const toServedPath = (path = '') => {
  if (!path.startsWith('/')) throw new Error('A path on the server has to begin with "/".')
  return path
}

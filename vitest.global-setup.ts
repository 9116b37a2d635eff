import {startBackend} from './local-backend/server'

/** One backend for the whole run. Tests make their own people in it, so they don't get in each other's way. */
export default async () => {
  const backend = await startBackend({port: 0, controls: true})
  process.env.EXPO_PUBLIC_LOCAL_BACKEND = backend.url
  return backend.close
}

import type {Configuration} from '@/api-clients/operation'
import {createPlainClient} from './create-plain-client'
import {renewToken} from './renew-token'

/** The client of a server: an expired token is renewed once, and the call repeated. */
export const createClient = <Client>(
  Api: new (configuration: Configuration) => Client,
  path?: string,
) => createPlainClient(Api, path, {onForbidden: renewToken})

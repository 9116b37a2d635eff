import type {Configuration} from '@/api-clients/operation'
import {apiEndpoint} from '@/core/environment'
import {provideAccessToken} from './access-token'
import {getExtraHeaders} from './http/headers'

/** Gives the one instance of a client, made when it is first needed. */
export const createClient = <Client>(
  Api: new (configuration: Configuration) => Client,
  path = '',
) => {
  let client: Client | undefined
  return () => {
    client ??= new Api({
      basePath: apiEndpoint() + path,
      accessToken: provideAccessToken,
      headers: getExtraHeaders(),
    })
    return client
  }
}

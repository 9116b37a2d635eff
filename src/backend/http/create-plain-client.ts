import type {Configuration} from '@/api-clients/operation'
import {apiEndpoint} from '@/core/settings/environment'
import {provideAccessToken} from './access-token'
import {getExtraHeaders} from './headers'

/** For the calls of the login itself, which a refused token ends: `createClient` renews it. */
export const createPlainClient = <Client>(
  Api: new (configuration: Configuration) => Client,
  path = '',
  more: Partial<Configuration> = {},
) =>
  new Api({
    basePath: apiEndpoint() + path,
    accessToken: provideAccessToken,
    headers: getExtraHeaders(),
    ...more,
  })

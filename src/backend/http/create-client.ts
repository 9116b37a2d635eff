import type {Configuration} from '@/api-clients/operation'
import {apiEndpoint} from '@/core/settings/environment'
import {provideAccessToken} from './access-token'
import {getExtraHeaders} from './headers'

export const createClient = <Client>(
  Api: new (configuration: Configuration) => Client,
  path = '',
) =>
  new Api({
    basePath: apiEndpoint() + path,
    accessToken: provideAccessToken,
    headers: getExtraHeaders(),
  })

import {apiEndpoint} from '@/core/settings/environment'

export const baseUrl = apiEndpoint()

/** Leaves out empty parts. A last part that begins with "?" is the query. Nothing is encoded here. */
export const joinPath = (...parts: (string | undefined)[]) =>
  parts.filter(Boolean).join('/').replace('/?', '?')

export const toQueryParameters = (values: Record<string, string | number | boolean>) =>
  Object.entries(values)
    .map(pair => pair.map(encodeURIComponent).join('='))
    .join('&')

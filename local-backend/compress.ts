import {promisify} from 'node:util'
import {constants, gzip} from 'node:zlib'
import type {FastifyReply, FastifyRequest} from 'fastify'

const compress = promisify(gzip)

/** The patients of a large clinic are 3 MB of JSON, and the app asks for them whenever somebody comes back to it. */
export const compressText = async (
  {headers}: FastifyRequest,
  reply: FastifyReply,
  payload: unknown,
) => {
  const isWorthIt = typeof payload === 'string' && payload.length > 10_000
  if (!isWorthIt || !/\bgzip\b/.test(String(headers['accept-encoding']))) return payload
  reply.headers({'content-encoding': 'gzip', vary: 'accept-encoding'})
  return compress(payload, {level: constants.Z_BEST_SPEED})
}

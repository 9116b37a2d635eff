import path from 'node:path'
import fastifyStatic from '@fastify/static'
import type {Backend} from '../backend'
import {found} from '../errors'
import {type App, ids} from '../shape'

/** Pictures and films: the ones that come with the backend, and those that people upload. */
export const files = (app: App, {world}: Backend) => {
  app.register(fastifyStatic, {root: path.join(__dirname, '../files'), prefix: '/files/'})

  app.get(
    '/uploads/:id',
    {config: {isPage: true}, schema: {params: ids('id')}},
    async (request, reply) => {
      const {type, content} = found(world.uploads.get(request.params.id))
      return reply
        .headers({
          // A drawing may hold scripts; here they must not run.
          'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
          'x-content-type-options': 'nosniff',
        })
        .type(type)
        .send(content)
    },
  )
}

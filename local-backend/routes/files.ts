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
      reply.header('x-content-type-options', 'nosniff')
      // Scripts in an uploaded drawing or page must not run. A browser shows no PDF in a sandbox.
      if (type !== 'application/pdf') {
        const policy = "default-src 'none'; style-src 'unsafe-inline'; sandbox"
        reply.header('content-security-policy', policy)
      }
      return reply.type(type).send(content)
    },
  )
}

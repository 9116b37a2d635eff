import path from 'node:path'
import fastifyStatic from '@fastify/static'
import type {Backend} from '../backend'
import {found} from '../errors'
import {type App, ids} from '../shape'
import {sendStoredFile} from '../uploads'

/** Pictures and films: the ones that come with the backend, and those that people upload. */
export const files = (app: App, {world}: Backend) => {
  app.register(fastifyStatic, {root: path.join(__dirname, '../files'), prefix: '/files/'})

  app.get(
    '/uploads/:id',
    {config: {isPage: true}, schema: {params: ids('id')}},
    async (request, reply) =>
      sendStoredFile(request, reply, found(world.uploads.get(request.params.id))),
  )
}

import {requireOwnId, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {type App, anything, ids, object, text} from '../shape'

const report = {schema: {body: object({event: text, properties: anything}, {userId: text})}}

export const utilities = (app: App, backend: Backend) => {
  // Open to everybody: a refusal here would make the app renew its token, and then ask again.
  app.get('/time', async () => ({time: backend.clock.now()}))

  app.post(
    '/pushToken',
    {schema: {body: object({individualId: text, pushToken: text})}},
    async request => {
      const {person} = signedInPerson(backend, request)
      requireOwnId(person, request.body.individualId)
      backend.world.pushTokens.set(request.body.pushToken, person.id)
      return {}
    },
  )

  app.get('/push/events', {schema: {querystring: ids('token')}}, async (request, reply) =>
    reply.type('text/event-stream').send(backend.push.listen(request.query.token)),
  )

  // Nothing reads the reports but the log of requests that tests see.
  app.post('/tracking/track', report, async () => ({}))
  app.post('/tracking/signup/track', report, async () => ({}))
}

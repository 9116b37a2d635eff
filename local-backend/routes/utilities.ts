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

  // Browsers open only six connections for requests to one host, and each tab keeps listening.
  app.get(
    '/push/events',
    {websocket: true, schema: {querystring: ids('token')}},
    (socket, {query: {token}}) => backend.push.listen(token, socket),
  )

  // Nothing reads the reports but the log of requests that tests see.
  app.post('/tracking/track', report, async () => ({}))
  app.post('/tracking/signup/track', report, async () => ({}))
}

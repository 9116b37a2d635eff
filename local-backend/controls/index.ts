/*
 * Gives tests a set of routes to fill, break, inspect and reset the running backend, and hooks
 * that watch its other calls. Before validation a call is logged and then meets any fault set for
 * it; when the answer goes out, its status is logged and a lost answer is replaced. The control
 * routes have a scope of their own, open to this machine only, and change the same world, clock
 * and push that the app's routes use.
 */
import type {FastifyRequest} from 'fastify'
import {tokenOwner} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {createSeed} from '../seed'
import {type App, anything, flag, ids, object, type Shape, text, wholeNumber} from '../shape'
import {findByAddress, findPerson} from '../world'
import {createFaults} from './faults'
import {createRequestLog} from './request-log'
import {addScenario, scenario} from './scenario'

/**
 * Parsing as a URL drops the port and keeps the brackets of an IPv6 address: "[::1]:3000" gives
 * "[::1]".
 */
const isLoopbackHost = (host: string) =>
  ['localhost', '127.0.0.1', '[::1]'].includes(new URL(`http://${host}`).hostname)

/** Nobody but this machine's own programs and pages may use the controls. */
const refuseStrangers = async ({ip, host, headers}: FastifyRequest) => {
  const isLocal =
    /^(127\.|::1$|::ffff:127\.)/.test(ip) &&
    isLoopbackHost(host) &&
    (!headers.origin || isLoopbackHost(headers.origin.replace(/^https?:\/\//, '')))
  if (!isLocal) throw new Refusal(403, 'ACCESS_DENIED')
}

/**
 * The pattern is not anchored, so "/chat" also matches "/chat/groups". One that does not compile
 * is answered as the caller's mistake.
 */
const expression = (source: string) => {
  try {
    return new RegExp(source)
  } catch (error) {
    throw new Refusal(400, 'INVALID_INPUT', {message: String(error)})
  }
}

/** Lets tests and demonstrations steer the backend. */
export const controls = (app: App, backend: Backend) => {
  const {world, clock, push} = backend
  const faults = createFaults()
  const requests = createRequestLog()

  /** Whom a test means by an id, a phone number or an e-mail address. */
  const personNamed = (key: string) =>
    found(findPerson(world, key) ?? findByAddress(world, key), 'USER_NOT_FOUND')
  // Without a key the result is undefined, which faults, log and tokens all take to mean anybody.
  const idOf = (key: string | undefined) => (key ? personNamed(key).id : undefined)

  /** Who makes a call: known by the token or, before there is one, by the address in the body. */
  const callerId = (request: FastifyRequest) => {
    // The body is parsed by now but not yet validated, so it may be missing or hold values of any
    // type.
    const {phoneNumberOrEmail, phoneNumber} = (request.body ?? {}) as Record<string, unknown>
    return (
      tokenOwner(backend, request) ??
      findByAddress(world, String(phoneNumberOrEmail ?? phoneNumber ?? ''))?.id
    )
  }

  const isControl = ({url}: FastifyRequest) => url.startsWith('/controls/')
  // The log comes before the fault, so a call that is made to fail or wait can still be found
  // there. When the fault sends a reply the route does not run; otherwise the call goes on.
  app.addHook('preValidation', async (request, reply) => {
    // A fault that matches every path would otherwise also stop the call that removes it.
    if (isControl(request)) return undefined
    const personId = callerId(request)
    requests.add(request, personId)
    return faults.meet(request, reply, personId)
  })
  // The status is logged before a lost answer turns into a 504, so the log tells what the server
  // did and not what the caller heard.
  app.addHook('onSend', async (request, reply, answer) => {
    requests.answer(request, reply.statusCode)
    return faults.answer(request, reply, answer)
  })

  // Hooks added inside a registered scope hold for its routes alone, so the check for strangers
  // does not reach the app's own calls.
  app.register(async (scope: App) => {
    scope.addHook('onRequest', refuseStrangers)

    scope.post('/controls/scenario', {schema: {body: scenario}}, async ({body}) =>
      addScenario(backend, body),
    )

    scope.post(
      '/controls/faults',
      {
        schema: {
          body: object(
            {path: text},
            {
              method: text,
              person: text,
              status: wholeNumber,
              body: anything,
              delayMs: wholeNumber,
              isHeld: flag,
              isLost: flag,
              times: wholeNumber,
            },
          ),
        },
      },
      async ({body: {path, person, ...fault}}) => ({
        id: faults.add({...fault, path: expression(path), personId: idOf(person)}),
      }),
    )
    scope.delete('/controls/faults', async () => {
      faults.clear()
      return {}
    })
    // A fault that has met its last call is already gone and gives 404, unless a held call is
    // still waiting for its removal.
    scope.delete('/controls/faults/:id', {schema: {params: ids('id')}}, async ({params}) => {
      if (!faults.remove(params.id)) throw new Refusal(404, 'NOT_FOUND')
      return {}
    })

    scope.get(
      '/controls/requests',
      {schema: {querystring: object({}, {path: text, person: text})}},
      async ({query: {path = '', person}}) => requests.find(expression(path), idOf(person)),
    )

    scope.get(
      '/controls/outbox',
      {schema: {querystring: object({}, {to: text})}},
      async ({query}) => world.outbox.filter(({to}) => !query.to || to === query.to),
    )

    scope.post(
      '/controls/push',
      {
        schema: {
          body: object({person: text, data: {type: 'object'} as Shape<Record<string, string>>}),
        },
      },
      async ({body: {person, data}}) => {
        push.send([personNamed(person)], {data})
        return {}
      },
    )

    scope.post(
      '/controls/expire-tokens',
      {schema: {body: object({}, {person: text})}},
      async ({body}) => {
        const personId = idOf(body.person)
        for (const token of world.passCodeTokens.values()) {
          // The token stays in the map with a date in 1970, so it is known but expired.
          if (!personId || token.personId === personId) token.expiration = new Date(0)
        }
        return {}
      },
    )

    scope.post(
      '/controls/clock',
      {schema: {body: object({offsetMs: {type: 'integer'} as Shape<number>})}},
      async ({body}) => {
        // Sets the distance from real time: sending 60000 twice leaves the clock one minute ahead,
        // not two.
        clock.move(body.offsetMs)
        return {now: clock.now()}
      },
    )

    scope.post('/controls/reset', async () => {
      // The clock goes back first, because the seed is given its time.
      clock.move(0)
      // Fills the existing object instead of replacing it, since routes and hooks hold on to this
      // very world.
      Object.assign(world, createSeed(clock.now()))
      // This also lets go the calls that are still held.
      faults.clear()
      requests.clear()
      return {}
    })
  })
}

import {randomUUID} from 'node:crypto'
import {setTimeout as wait} from 'node:timers/promises'
import type {FastifyReply, FastifyRequest} from 'fastify'
import {pathOf} from '../origin'

interface Fault {
  method?: string
  path: RegExp
  personId?: string
  status?: number
  body?: unknown
  delayMs?: number
  /** Waits until the fault is removed. */
  isHeld?: boolean
  /** The server acts, but nobody hears of it. */
  isLost?: boolean
  /** How many more calls it meets; without a number, all of them until it is deleted. */
  times?: number
}

/** Makes chosen calls fail, wait or answer as a test wants it. */
export const createFaults = () => {
  const faults = new Map<string, Fault>()
  const held = new Map<string, (() => void)[]>()
  const lost = new WeakSet<FastifyRequest>()

  const untilRemoved = (id: string) =>
    new Promise<void>(resolve => {
      held.set(id, [...(held.get(id) ?? []), resolve])
    })

  const remove = (id: string) => {
    const waiting = held.get(id) ?? []
    const isKnown = faults.delete(id) || held.delete(id)
    held.delete(id)
    for (const letGo of waiting) letGo()
    return isKnown
  }

  const take = (request: FastifyRequest, personId: string | undefined) => {
    const path = pathOf(request)
    for (const [id, fault] of faults) {
      if (fault.method && fault.method !== request.method) continue
      if (!fault.path.test(path) || (fault.personId && fault.personId !== personId)) continue
      if (fault.times !== undefined) fault.times -= 1
      if (fault.times === 0) faults.delete(id)
      return {...fault, id}
    }
    return undefined
  }

  return {
    add: (fault: Fault) => {
      const id = randomUUID()
      faults.set(id, fault)
      return id
    },
    remove,
    clear: () => [...faults.keys(), ...held.keys()].forEach(remove),
    meet: async (request: FastifyRequest, reply: FastifyReply, personId: string | undefined) => {
      const fault = take(request, personId)
      if (!fault) return undefined
      const {id, status, body, delayMs, isHeld, isLost} = fault
      if (isLost) lost.add(request)
      if (delayMs) await wait(delayMs, undefined, {ref: false})
      if (isHeld) await untilRemoved(id)
      // One that only waits lets the call go on.
      return status || body !== undefined ? reply.code(status ?? 200).send(body ?? {}) : undefined
    },
    /** What goes out in place of the answer. */
    answer: (request: FastifyRequest, reply: FastifyReply, answer: unknown) => {
      if (!lost.has(request)) return answer
      reply.code(504)
      return ''
    },
  }
}

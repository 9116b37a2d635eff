type Handler = (payload?: unknown) => void

const handlers = new Map<string, Set<Handler>>()

const on = (event: string, handler: Handler) => {
  handlers.set(event, (handlers.get(event) ?? new Set()).add(handler))
}
const off = (event: string, handler: Handler) => {
  handlers.get(event)?.delete(handler)
}

/** Lets parts of the app that don't know each other announce and hear named events. */
export const eventsService = {
  on,
  off,
  once(event: string, handler: Handler) {
    const first: Handler = payload => {
      off(event, first)
      handler(payload)
    }
    on(event, first)
  },
  emit(event: string, payload?: unknown) {
    for (const handler of [...(handlers.get(event) ?? [])]) handler(payload)
  },
}

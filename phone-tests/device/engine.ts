import vm from 'node:vm'

// biome-ignore lint/suspicious/noExplicitAny: what passes between the app and its phone has no types here.
export type Foreign = any

/** Browsers have these parts of `Intl`, the phones' engine has not. */
const lacking = [
  'DisplayNames',
  'DurationFormat',
  'ListFormat',
  'Locale',
  'PluralRules',
  'RelativeTimeFormat',
  'Segmenter',
]

/** What Expo's native half puts there before the app starts. */
const expoClasses = `
  class EventEmitter {
    #listeners = {}
    #of(name) { return (this.#listeners[name] ??= new Set()) }
    addListener(name, listener) {
      this.#of(name).add(listener)
      return {remove: () => this.#of(name).delete(listener)}
    }
    removeListener(name, listener) { this.#of(name).delete(listener) }
    removeAllListeners(name) { this.#of(name).clear() }
    emit(name, ...args) { for (const listener of [...this.#of(name)]) listener(...args) }
    listenerCount(name) { return this.#of(name).size }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  const getViewConfig = () => ({validAttributes: {}, directEventTypes: {}})
  globalThis.expo = {EventEmitter, NativeModule, SharedObject, SharedRef, getViewConfig}
`

/** Animations run in the app's own thread, and what they would send to the phone's is dropped. */
const animations = `
  globalThis.jest = {}
  globalThis.__customSerializationRegistry = [{determine: () => true, pack: () => 0}]
  globalThis.__workletsModuleProxy = new Proxy({}, {
    get: (_, name) => value =>
      /^createSerializable/.test(String(name)) ? {__serializableRef: true, value} : undefined,
  })
`

/** A JavaScript engine of its own for each phone. */
export const createEngine = () => {
  let isRunning = true
  const whileRunning =
    (schedule: (run: (...args: unknown[]) => void, ...rest: Foreign[]) => unknown) =>
    (run: (...args: unknown[]) => void, ...rest: unknown[]) =>
      schedule((...args) => isRunning && run(...args), ...rest)
  const laterBy = whileRunning(setTimeout)
  const now = () => performance.now()

  const context = vm.createContext({
    setTimeout: laterBy,
    clearTimeout,
    setInterval: whileRunning(setInterval),
    clearInterval,
    requestAnimationFrame: (draw: (time: number) => void) => laterBy(() => draw(now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: now,
    performance: {now, mark() {}, measure() {}, clearMarks() {}, clearMeasures() {}},
    TextEncoder,
    atob,
    btoa,
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  })
  const run = (script: vm.Script): Foreign => script.runInContext(context)
  run(
    new vm.Script(`
      for (const name of ${JSON.stringify(lacking)}) delete Intl[name]
      delete globalThis.WebAssembly
      delete globalThis.SharedArrayBuffer
      globalThis.global = globalThis
      {${expoClasses}}
      {${animations}}
    `),
  )
  return {
    globals: run(new vm.Script('globalThis')),
    run,
    stop: () => {
      isRunning = false
    },
  }
}

import {createEngine, type Foreign} from './engine'
import {createExpoModules} from './expo-modules'
import {createNetworking} from './networking'
import {createReactNativeModules} from './react-native-modules'
import {type PhoneSystem, readApp} from './read-app'
import {createScreen, isWindow, textOf} from './screen'

export interface Phone {
  os: PhoneSystem
  storage: Map<string, string>
  secrets: Map<string, string>
  /** Pressed elsewhere, it has started the app. */
  link?: string
  /** The addresses of those that the app has there. */
  files: Set<string>
  hasWindow: () => boolean
}

type Listener = (data: Foreign) => void

/** A text on the screen, or a label that screen readers read. */
type Wanted = string | RegExp

// Parts of development builds, and of other apps.
const absent = /DevLauncher|DevMenu|DevTools|ExpoGo|ExpoUpdates|ExponentKernel|LogBox|Unimodules/
const allowed = {granted: true, status: 'granted', canAskAgain: true, expires: 'never'}
const quiet = () => {}

/**
 * Runs the app that the stores get, as `npm test` exports it, on a phone that is played here: its engine, its screen
 * and its native modules. The local backend plays the servers. The tests use it as people do:
 *
 *     const phone = startPhone('android')
 *     await phone.press('Log In')
 *     await phone.type('+46701740611', 'Phone number')
 *     await phone.see('Enter 6-digit code')
 *
 * Each step waits until what it names is there. `phone.calls` has all that the app has asked of the phone, as
 * `['ExpoClipboard.setStringAsync', 'text']`. A module that should answer more than "yes" or nothing gets its answer in
 * `expo-modules.ts` or `react-native-modules.ts`. A test fails when the app has reported an error.
 *
 * A phone can start with what another has `left`: its `storage`, which goes when the app is deleted, and its `secrets`. A
 * `link` can start it, too.
 *
 * Layouts are made up and fingers don't slide, so what a screen looks like is for the browser's tests.
 */
export const startPhone = (os: PhoneSystem, left: Partial<Phone> = {}) => {
  const engine = createEngine()
  const {globals} = engine
  const screen = createScreen()
  const phone: Phone = {
    os,
    storage: new Map(left.storage),
    secrets: new Map(left.secrets),
    link: left.link,
    files: new Set(),
    hasWindow: () => screen.views().some(({view}) => isWindow(view)),
  }
  const calls: Foreign[][] = []
  const errors: string[] = []

  const report = (...parts: Foreign[]) =>
    errors.push(parts.map(part => part?.stack ?? String(part)).join(' '))
  globals.console = {
    log: quiet,
    info: quiet,
    debug: quiet,
    assert: quiet,
    warn: report,
    error: report,
  }

  const listeners = new Map<string, Set<Listener>>()
  const listen = (event: string, listener: Listener) => {
    const all = listeners.get(event) ?? new Set()
    listeners.set(event, all.add(listener))
    return {remove: () => all.delete(listener)}
  }

  /** A native module takes every call, and answers as it is known to or as all others do. */
  const createModule = (name: string, known: Foreign, otherwise: (method: string) => unknown) =>
    new Proxy(known, {
      get: (_, key) => {
        const own = known[key]
        if (typeof key === 'symbol' || key === 'then') return own
        if (own !== undefined && typeof own !== 'function') return own
        if (key === 'getConstants') return own ?? (() => ({}))
        if (/^[A-Z]/.test(key)) return own ?? globals.expo.SharedObject
        if (/^on[A-Z]/.test(key)) return (listener: Listener) => listen(`${name}.${key}`, listener)
        return (...args: unknown[]) => {
          calls.push([`${name}.${key}`, ...args])
          return own ? own(...args) : otherwise(key)
        }
      },
    })
  const modulesBy = (create: (name: string) => object) => {
    const modules = new Map<string, object>()
    return (name: string) => {
      if (absent.test(name)) return null
      const module = modules.get(name) ?? create(name)
      modules.set(name, module)
      return module
    }
  }
  const asModules = (get: (name: string) => unknown) =>
    new Proxy({}, {get: (_, name) => (typeof name === 'string' ? get(name) : undefined)})

  const callables: Record<string, () => Foreign> = {}
  globals.RN$registerCallableModule = (name: string, create: () => Foreign) => {
    callables[name] = create
  }
  /** Tells the app what the phone has to tell, by React Native's names. */
  const emit = (event: string, data?: unknown) =>
    callables.RCTDeviceEventEmitter?.().emit(event, data)

  const reactNativeModules: Record<string, object> = {
    ...createReactNativeModules(phone),
    ...createNetworking(emit),
    ExceptionsManager: {reportException: ({message}: Foreign) => report(message)},
  }
  const reactNativeModule = modulesBy(name =>
    createModule(name, reactNativeModules[name] ?? {}, quiet),
  )
  globals.__turboModuleProxy = reactNativeModule
  globals.nativeModuleProxy = asModules(reactNativeModule)

  const expoModules = createExpoModules(phone)
  globals.expo.modules = asModules(
    modulesBy(name =>
      createModule(
        name,
        Object.assign(new globals.expo.NativeModule(), expoModules[name]),
        async method => (/Permission/.test(method) ? allowed : undefined),
      ),
    ),
  )
  globals.nativeFabricUIManager = screen.surface

  engine.run(readApp(os))
  callables.AppRegistry?.().runApplication('main', {rootTag: 1, initialProps: {}, fabric: true})
  onTestFinished(() => {
    engine.stop()
    expect(errors).toEqual([])
  })

  const texts = () =>
    screen
      .views()
      .filter(({view}) => view.name === 'RCTText')
      .map(({view}) => textOf(view))

  /** What the newest screen has comes last. */
  const find = (wanted: Wanted) =>
    screen
      .views()
      .filter(({view}) =>
        [textOf(view), view.props.accessibilityLabel].some(text =>
          typeof wanted === 'string' ? text === wanted : wanted.test(text ?? ''),
        ),
      )
      .at(-1)

  const until = <Result>(get: () => Result, what: string) =>
    vi.waitFor(
      () => {
        const result = get()
        if (result) return result
        throw new Error(`No ${what} on the screen: ${texts().join(' | ')}\n${errors.join('\n')}`)
      },
      {timeout: 15_000, interval: 20},
    )

  const findButton = (wanted: Wanted) =>
    until(() => {
      const found = find(wanted)
      return found && [found.view, ...found.around].find(({props}) => props.onClick)
    }, `button ${wanted}`)

  return {
    calls,
    ...phone,
    /** Lets a native module tell what has happened, as `tell('OpentokReactNative.onStreamCreated', {…})`. */
    tell: (event: string, data: object) => {
      for (const listener of listeners.get(event) ?? []) listener(data)
    },
    /** Android's button or gesture. */
    goBack: () => {
      const open = screen.views().findLast(({view}) => isWindow(view))
      if (open) screen.fire(open.view, 'topRequestClose')
      else emit('hardwareBackPress')
    },
    /** Another app comes to the front, or this one: "background" or "active". */
    bring: (app_state: string) => emit('appStateDidChange', {app_state}),
    /** A link that is pressed in another app. */
    openLink: (url: string) => emit('url', {url}),
    /** The views of a native library that are on the screen. */
    drawn: (name: string) =>
      screen.views().flatMap(({view}) => (view.name === name ? [view.props] : [])),
    see: async (wanted: Wanted) => {
      await until(() => find(wanted), String(wanted))
    },
    press: async (wanted: Wanted) => screen.fire(await findButton(wanted), 'topClick'),
    /** With a finger that stays there for so many milliseconds. */
    hold: async (wanted: Wanted, time: number) => {
      const button = await findButton(wanted)
      const timestamp = Date.now()
      const finger = {target: button.tag, identifier: 0, pageX: 50, pageY: 120, timestamp}
      const changed = {...finger, changedTouches: [finger]}
      screen.fire(button, 'topTouchStart', {...changed, touches: [finger]})
      await new Promise(done => setTimeout(done, time))
      screen.fire(button, 'topTouchEnd', {...changed, touches: []})
    },
    /** Key by key from this field on: the app may lead to the next one. */
    type: async (text: string, field: Wanted) => {
      const {view} = await until(() => find(field), `field ${field}`)
      screen.focus(view)
      for (const key of text) {
        screen.strike(key)
        await new Promise(done => setTimeout(done, 5))
      }
    },
  }
}

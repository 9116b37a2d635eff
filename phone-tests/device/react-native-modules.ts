/*
 * Tells the app about the phone it runs on, as React Native's own native modules would. Most
 * answers are constants, with a few that differ between Android and iOS. Local storage works on
 * the phone's own map, so a second phone that gets this map starts with what the first has stored.
 * Each module answers in the way its callers expect: by return value, promise or callback.
 */
import type {Foreign} from './engine'
import type {Phone} from './start-phone'

/**
 * These are points. With three pixels to each, 393 × 852 becomes 1179 × 2556 in `pixels`.
 */
const size = {width: 393, height: 852, scale: 3, fontScale: 1}
const pixels = {...size, width: 3 * size.width, height: 3 * size.height}
/**
 * The error comes first and is null throughout, as nothing fails here.
 */
type Tell = (error: null, result?: unknown) => void
/**
 * Makes a method that ignores its arguments and resolves to the same value each time.
 */
const answer = (value: unknown) => async () => value

/** Every animation is over at once. */
const animated = {
  // No steps in between are reported. After 20 ms the animation is told to be finished at its
  // target value, since code that waits for the end would otherwise hang.
  startAnimatingNode: (_: number, __: number, {toValue}: Foreign, end: (result: object) => void) =>
    setTimeout(end, 20, {finished: true, value: toValue}),
}

/** What React Native's own native modules answer. All others take every call and give nothing back. */
export const createReactNativeModules = ({os, storage, link}: Phone): Record<string, object> => ({
  PlatformConstants: {
    // Android's fields are added to the common ones, and on iOS spreading `false` adds nothing.
    getConstants: () => ({
      reactNativeVersion: {major: 0, minor: 86, patch: 3},
      interfaceIdiom: 'phone',
      osVersion: '26.0',
      systemName: 'iOS',
      ...(os === 'android' && {Version: 36, Release: '16', Model: 'Pixel 9', uiMode: 'normal'}),
    }),
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: {
        window: size,
        screen: size,
        windowPhysicalPixels: pixels,
        screenPhysicalPixels: pixels,
      },
      isEdgeToEdge: os === 'android',
    }),
  },
  SourceCode: {
    getConstants: () => ({
      scriptURL: os === 'ios' ? 'file:///app/main.jsbundle' : 'assets://index.android.bundle',
    }),
  },
  ImageLoader: {
    getSize: answer(os === 'ios' ? [800, 600] : {width: 800, height: 600}),
    getSizeWithHeaders: answer({width: 800, height: 600}),
  },
  RNSVGRenderableModule: {getRawResource: answer('<svg />')},
  StatusBarManager: {getConstants: () => ({HEIGHT: 52, DEFAULT_BACKGROUND_COLOR: 0})},
  I18nManager: {getConstants: () => ({isRTL: false, localeIdentifier: 'en_US'})},
  SettingsManager: {getConstants: () => ({settings: {}})},
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        insets: {top: 52, bottom: 48, left: 0, right: 0},
        frame: {x: 0, y: 0, width: size.width, height: size.height},
      },
    }),
  },
  AppState: {
    // The app starts in the foreground, and later changes do not alter these two answers.
    getConstants: () => ({initialAppState: 'active'}),
    getCurrentAppState: (tell: (state: object) => void) => tell({app_state: 'active'}),
  },
  AccessibilityInfo: {isReduceMotionEnabled: (tell: (isOn: boolean) => void) => tell(true)},
  AccessibilityManager: {
    // Motion counts as reduced on iOS as on Android, so both systems take the same path.
    getCurrentReduceMotionState: (tell: (isOn: boolean) => void) => tell(true),
  },
  PlatformLocalStorage: {
    // Gives one pair for each key, in the order asked, with null for a key that has nothing
    // stored.
    multiGet: (keys: string[], tell: Tell) =>
      tell(
        null,
        keys.map(key => [key, storage.get(key) ?? null]),
      ),
    // Tells that it is done only after all entries are stored. If a key comes twice, the later
    // value stays.
    multiSet: (entries: [string, string][], tell: Tell) => {
      for (const [key, value] of entries) storage.set(key, value)
      tell(null)
    },
    multiRemove: (keys: string[], tell: Tell) => {
      for (const key of keys) storage.delete(key)
      tell(null)
    },
    getAllKeys: (tell: Tell) => tell(null, [...storage.keys()]),
  },
  PermissionsAndroid: {
    checkPermission: answer(true),
    requestPermission: answer('granted'),
    // Grants each permission by its name, so the app finds an answer for whichever it asked.
    requestMultiplePermissions: async (names: string[]) =>
      Object.fromEntries(names.map(name => [name, 'granted'])),
  },
  // Without a clock that runs, React never ends what can wait, such as a search.
  NativePerformanceCxx: {now: () => performance.now()},
  NativeMicrotasksCxx: {queueMicrotask},
  NativeIdleCallbacksCxx: {
    // Runs after 1 ms and claims to have 10 ms left however often it is asked, so waiting work is
    // not told to stop. The timer it returns is what `cancelIdleCallback` clears.
    requestIdleCallback: (run: (deadline: object) => void) =>
      setTimeout(run, 1, {didTimeout: false, timeRemaining: () => 10}),
    cancelIdleCallback: clearTimeout,
  },
  // Its name on Android, and on iPhones.
  NativeAnimatedModule: animated,
  NativeAnimatedTurboModule: animated,
  IntentAndroid: {getInitialURL: answer(link ?? null)},
  LinkingManager: {getInitialURL: answer(link ?? null)},
})

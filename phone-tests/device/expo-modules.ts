/*
 * Answers the app's calls to Expo's native side from the state of the phone it is given. Secrets
 * go into a map that can outlive the app, and picked documents are entered in a set of addresses,
 * which the file and folder classes search and clear. The rest are fixed answers, some of them
 * differing by system.
 */
import type {Phone} from './start-phone'

const cache = 'file:///cache/'

/** A file or a folder: all that stands under its address. */
const placesIn = (files: Set<string>) =>
  class {
    constructor(readonly uri: string) {}
    validatePath() {}
    get exists() {
      return [...files].some(file => file.startsWith(this.uri))
    }
    delete() {
      // A set may lose entries while it is walked through, without any being skipped.
      for (const file of files) if (file.startsWith(this.uri)) files.delete(file)
    }
  }

type Secret = [key: string, options: {keychainService?: string}]
/**
 * Keeps equal keys of different services apart: `token` without a service is kept as `app/token`.
 */
const placeOf = ([key, {keychainService = 'app'}]: Secret) => `${keychainService}/${key}`

/** What Expo's native modules answer. All others allow what they are asked for and give nothing back. */
export const createExpoModules = ({
  os,
  secrets,
  files,
  hasWindow,
}: Phone): Record<string, object> => ({
  ExpoSecureStore: {
    getValueWithKeyAsync: async (...secret: Secret) => secrets.get(placeOf(secret)) ?? null,
    setValueWithKeyAsync: async (value: string, ...secret: Secret) =>
      secrets.set(placeOf(secret), value),
    deleteValueWithKeyAsync: async (...secret: Secret) => secrets.delete(placeOf(secret)),
  },
  ExpoDevice: {
    isDevice: true,
    brand: os === 'ios' ? 'Apple' : 'google',
    modelName: os === 'ios' ? 'iPhone 16' : 'Pixel 9',
    deviceName: 'My phone',
    modelId: os === 'ios' ? 'iPhone17,3' : null,
    osVersion: os === 'ios' ? '26.0' : '16',
    isRootedExperimentalAsync: async () => false,
  },
  ExpoApplication: {nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1'},
  ExpoLocalization: {
    getLocales: () => [{languageTag: 'en-US', languageCode: 'en', regionCode: 'US'}],
    getCalendars: () => [{timeZone: 'Europe/Stockholm', uses24hourClock: true, firstWeekday: 2}],
  },
  ExpoFontLoader: {getLoadedFonts: () => []},
  ExpoCrypto: {
    randomUUID: () => crypto.randomUUID(),
    getRandomValues: (array: Uint8Array<ArrayBuffer>) => crypto.getRandomValues(array),
  },
  ExponentImagePicker: {
    launchImageLibraryAsync: async () => ({
      assets: [{uri: 'file:///picked/walk.jpeg', type: 'image', mimeType: 'image/jpeg'}],
    }),
  },
  ExpoClipboard: {getStringAsync: async () => ''},
  ExpoDocumentPicker: {
    getDocumentAsync: async () => {
      // Noted before the wait, since only a picker that was opened above a window can be closed
      // along with it.
      const isAboveWindow = os === 'ios' && hasWindow()
      await new Promise(done => setTimeout(done, 100))
      // An iPhone closes with a window what lies above it.
      if (isAboveWindow && !hasWindow()) return {canceled: true}
      const uri = `${cache}DocumentPicker/1`
      // Entered so that the app finds the copy in its cache and can delete it.
      files.add(uri)
      return {canceled: false, assets: [{uri, name: 'Blodprov Åsa.pdf'}]}
    },
  },
  FileSystem: {
    cacheDirectory: cache,
    FileSystemFile: placesIn(files),
    FileSystemDirectory: placesIn(files),
  },
})

/*
 * Generates the native projects once in a temporary folder, then reads the results as text or
 * parsed manifests. The tests share that folder, and one of them adds generated iOS code to it.
 */
import {execFileSync} from 'node:child_process'
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from 'node:fs'
import {tmpdir} from 'node:os'
import {join, resolve} from 'node:path'
import {AndroidConfig} from 'expo/config-plugins'
import questions from '../phone/permission-questions.json'
import linkHosts from '../src/core/settings/link-hosts.json'

// There is no Android Studio and no Xcode where the tests run, so this looks at what would stop them.
const folder = mkdtempSync(join(tmpdir(), 'zuvo-projects-'))
const read = (path: string) => readFileSync(join(folder, path), 'utf8')
const run = (...args: string[]) =>
  execFileSync(process.execPath, args, {cwd: folder, encoding: 'utf8', stdio: 'pipe'})
const readManifest = async (path: string) =>
  (await AndroidConfig.Manifest.readAndroidManifestAsync(path)).manifest

beforeAll(() => {
  for (const name of readdirSync('.')) {
    // The native folders stay out so that prebuild makes them anew from the configuration, rather
    // than writing through links into existing ones.
    if (['android', 'ios', '.git', 'package.json'].includes(name)) continue
    symlinkSync(resolve(name), join(folder, name))
  }
  // A copy, because prebuild may rewrite package.json, and through a link that would change the
  // project's own.
  cpSync('package.json', join(folder, 'package.json'))
  run('node_modules/expo/bin/cli', 'prebuild', '--no-install')
})
// This removes the links themselves and leaves what they point to.
afterAll(() => rmSync(folder, {recursive: true}))

test("Android's manifest goes together with those of the libraries", async () => {
  const manifest = await readManifest(join(folder, 'android/app/src/main/AndroidManifest.xml'))
  const own = manifest.application?.[0]?.['meta-data'] ?? []
  const {dependencies} = JSON.parse(read('package.json'))
  // Packages without an Android manifest at this path drop out here.
  const libraries = Object.keys(dependencies)
    .map(name => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter(existsSync)
  const theirs = (await Promise.all(libraries.map(readManifest))).flatMap(
    ({application}) => application?.[0]?.['meta-data'] ?? [],
  )
  // Entries that the app and a library both declare under one name. Android's manifest merger
  // stops at differing values unless the app's entry says which attributes to replace.
  const twice = own.filter(({$}) =>
    theirs.some(other => other.$['android:name'] === $['android:name']),
  )
  // Without a shared entry the loop below would check nothing and still pass.
  expect(twice.length).toBeGreaterThan(0)
  for (const {$} of twice) expect($).toHaveProperty('tools:replace')
})

test('the pictures of calls are known to both systems', () => {
  const config = JSON.parse(
    run(
      ...['--no-warnings', '--eval', "require('expo/bin/autolinking')", 'expo-modules-autolinking'],
      ...['react-native-config', '--json', '--platform', 'android'],
    ),
  )
  const {packageInstance} = config.dependencies['opentok-react-native'].platforms.android
  const sources = 'node_modules/opentok-react-native/android/src/main/java/com/opentokreactnative'
  // Gives the names of source files, so OTRNPublisherPackage.java is looked for as
  // "OTRNPublisherPackage()" below. The fixed length makes a library update that adds or drops a
  // package fail here, where react-native.config.js has to follow.
  const packages = readdirSync(sources).filter(name => /Package\./.test(name))
  expect(packages).toHaveLength(3)
  for (const name of packages) expect(packageInstance).toContain(`${name.split('.')[0]}()`)

  // Writes the table of native views for iOS, which prebuild alone doesn't generate.
  run(
    'node_modules/react-native/scripts/generate-codegen-artifacts.js',
    ...['-p', '.', '-t', 'ios', '-o', 'ios', '-s', 'app'],
  )
  const generated = 'ios/build/generated/ios/ReactCodegen'
  const views = read(`${generated}/RCTThirdPartyComponentsProvider.mm`)
  expect(views).toContain('@"OTRNPublisher"')
  expect(views).toContain('@"OTRNSubscriber"')
})

test('links open the app, and it asks for what it needs in the language of the phone', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml')
  const entitlements = read('ios/Zuvo/Zuvo.entitlements')
  // Each host must stand on both systems: in an intent filter on Android, and as an associated
  // domain on iOS.
  for (const host of [...linkHosts.app, linkHosts.meetings.production]) {
    expect(manifest).toContain(`android:host="${host}"`)
    expect(entitlements).toContain(`applinks:${host}`)
  }
  expect(manifest).toMatch(/SYSTEM_ALERT_WINDOW" tools:node="remove"/)
  // The pattern also demands the order: the flag has to be set before the target that reads it.
  expect(read('ios/Podfile')).toMatch(/RNFirebaseDisableSPM = true[\s\S]*target 'Zuvo'/)
  expect(read('ios/Zuvo/Info.plist')).toMatch(/UIBackgroundModes<[\s\S]*<string>audio</)
  for (const [language, {camera}] of Object.entries(questions)) {
    expect(read(`ios/Zuvo/Supporting/${language}.lproj/InfoPlist.strings`)).toContain(camera)
  }
})

const {execFileSync} = require('node:child_process')
const {getDefaultConfig} = require('expo/metro-config')
const {version} = require('./package.json')

const environments = ['production', 'staging', 'development']

const environment = process.env.ZUVO_ENV || 'production'
// The table of addresses has no row for another name, so a mistyped one must stop the build.
if (!environments.includes(environment)) {
  throw new Error(`ZUVO_ENV is "${environment}", but must be one of ${environments.join(', ')}`)
}

const readRevision = () => {
  try {
    const options = {cwd: __dirname, encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore']}
    return execFileSync('git', ['rev-parse', 'HEAD'], options).trim()
  } catch {
    // Built from a copy without its history.
    return '0'.repeat(40)
  }
}

// Settings that the bundler writes into the app's code.
process.env.EXPO_PUBLIC_ZUVO_ENV = environment
process.env.EXPO_PUBLIC_DISABLE_TRACKING = process.env.DISABLE_TRACKING
process.env.EXPO_PUBLIC_APP_VERSION = version
// The local backend lets every key in, but asks for one, as the real photo service does.
process.env.EXPO_PUBLIC_STOCK_PHOTO_KEY =
  process.env.STOCK_PHOTO_KEY || (environment === 'development' ? 'development' : '')
process.env.EXPO_PUBLIC_REVISION = readRevision()
// On phones, Expo's own fetch can't send files.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1'

const config = getDefaultConfig(__dirname)

// Without this line a build for one environment would take files from the cache that still point
// to the servers of another. The revision is left out, or each commit would cost a full build: while
// developing it may be old, and builds for the servers clear the cache.
config.cacheVersion = [environment, process.env.DISABLE_TRACKING, version].join()

config.transformer.asyncRequireModulePath = require.resolve('./src/app/import-later.js')

// Modules run when they are first used, which shortens the start.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}})

const characterNames = './src/components/markdown/character-names.web.ts'

config.resolver.resolveRequest = (context, name, platform) => {
  // The stack's web half asks for this by an import that brings all of react-native-web. It can do without.
  if (
    platform === 'web' &&
    /@react-navigation.stack.*InteractionManager/.test(`${context.originModulePath} ${name}`)
  ) {
    return {type: 'empty'}
  }
  // The parser of markdown brings a table of all names of characters, which browsers know themselves.
  if (platform === 'web' && name === 'entities') {
    return {type: 'sourceFile', filePath: require.resolve(characterNames)}
  }
  // Whether it is required or imported: it would be in the app twice.
  const isESMImport = name === 'redux' || context.isESMImport
  return context.resolveRequest({...context, isESMImport}, name, platform)
}

module.exports = config

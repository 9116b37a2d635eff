import {execFileSync} from 'node:child_process'
import {createHash} from 'node:crypto'
import {
  cpSync,
  existsSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import {join} from 'node:path'

const inputs = [
  'src',
  'public',
  'index.ts',
  'metro.config.js',
  'app.config.ts',
  'scripts/build-web.mjs',
  'package-lock.json',
  'patches',
]
const stamp = 'dist/.built-from'

const filesIn = path =>
  statSync(path).isDirectory()
    ? readdirSync(path).flatMap(name => filesIn(join(path, name)))
    : [path]

const fingerprint = environment => {
  const settings = [environment, process.env.DISABLE_TRACKING].join()
  const hash = createHash('sha256').update(settings)
  for (const file of inputs.flatMap(filesIn).sort()) {
    const {mtimeMs, size} = statSync(file)
    hash.update(`${file} ${mtimeMs} ${size}\n`)
  }
  return hash.digest('hex')
}

export const expoSettings = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1'}

/** Takes the file that only later screens need out of the first load (see src/app/import-later.js). */
const postponeSharedCode = page =>
  page.replace(
    /<script src="([^"]*__common[^"]*)"[^>]*><\/script>/,
    '<meta name="shared-code" content="$1">',
  )

const readJson = path => JSON.parse(readFileSync(path, 'utf8'))

/** Browsers ask for files in the page's order, and for the first over a connection that is open already. */
const askForAppFirst = page => {
  const [scripts] = page.match(/<script src="\/_expo.*<\/script>/)
  return page.replace(scripts, '').replace('<meta name="viewport"', `${scripts}\n    $&`)
}

/** Writes the style sheets into the page: browsers would ask for the app only after they have come. */
const includeStyles = page =>
  page.replace(
    /<link rel="stylesheet" href="([^"]*)" \/>/g,
    (_, address) => `<style>${readFileSync(`dist${address}`, 'utf8')}</style>`,
  )

/** Lets the page itself ask for the texts (see public/early-texts.js). */
const askForTexts = (page, environment) => {
  const {version} = readJson('package.json')
  const address = `${readJson('src/core/settings/text-addresses.json')[environment]}?v=${version}`
  const languages = readdirSync('src/translations').map(file => file.replace('.json', ''))
  const script = `<script src="/early-texts.js" async data-address="${address}" data-languages="${languages.join(' ')}"></script>`
  return page.replace('</head>', `  ${script}\n  $&`)
}

/** Builds the app for the browser into dist/, unless it stands there already. */
export const buildWeb = (environment = process.env.ZUVO_ENV || 'production') => {
  const wanted = fingerprint(environment)
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return
  console.log('Building the web app, about half a minute …')
  rmSync('dist', {recursive: true, force: true})
  const fresh = environment === 'development' ? [] : ['--clear']
  try {
    execFileSync(
      process.execPath,
      [
        'node_modules/expo/bin/cli',
        'export',
        '--platform',
        'web',
        '--output-dir',
        'dist',
        ...fresh,
      ],
      {
        env: {...process.env, ...expoSettings, ZUVO_ENV: environment},
        encoding: 'utf8',
        stdio: 'pipe',
      },
    )
  } catch (error) {
    throw new Error(`The web build failed:\n${error.stdout}\n${error.stderr}`)
  }
  const page = askForAppFirst(postponeSharedCode(readFileSync('dist/index.html', 'utf8')))
  writeFileSync('dist/index.html', askForTexts(includeStyles(page), environment))
  // The client for video calls can't be bundled; the first call fetches it.
  cpSync('node_modules/@opentok/client/dist/js/opentok.min.js', 'dist/vendor/opentok.min.js')
  writeFileSync(stamp, wanted)
}

if (process.argv[1] === import.meta.filename) buildWeb()

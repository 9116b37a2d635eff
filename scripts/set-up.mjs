// Runs on a fresh clone, so it needs nothing but Node.js and npm.
import {execFileSync, spawnSync} from 'node:child_process'
import {createHash} from 'node:crypto'
import {existsSync, readFileSync, writeFileSync} from 'node:fs'

const stamp = 'node_modules/.installed-for'

const read = path => (existsSync(path) ? readFileSync(path, 'utf8') : '')

/** Installs the packages when they are missing or the lock file has changed since. */
export const installPackages = () => {
  const wanted = createHash('sha256').update(read('package-lock.json')).digest('hex')
  if (read(stamp) === wanted) return
  console.log('Installing packages, about a minute …')
  // `ci` empties the folder first, under the feet of whatever runs.
  const command = existsSync('node_modules') ? 'install' : 'ci'
  execFileSync('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  writeFileSync(stamp, wanted)
}

const knownPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

const onPath = name => {
  const finder = process.platform === 'win32' ? 'where' : 'which'
  return spawnSync(finder, [name], {encoding: 'utf8'}).stdout?.split('\n')[0]?.trim()
}

/** The browser that the browser tests run in, if there is one. */
export const findBrowser = () =>
  process.env.CHROMIUM_PATH ||
  ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
    .map(onPath)
    .find(Boolean) ||
  knownPlaces.find(existsSync)

/** The same, which it installs where it can. */
export const ensureBrowser = () => {
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/etc/debian_version')
  if (!findBrowser() && isDebianRoot) {
    console.log('Installing Chromium …')
    const quietly = {stdio: ['ignore', 'ignore', 'inherit']}
    spawnSync('apt-get', ['update', '-qq'], quietly)
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], quietly)
  }
  const browser = findBrowser()
  if (!browser) {
    throw new Error(
      'The browser tests need Chrome or Chromium. Install one of them, or say where it is in CHROMIUM_PATH.',
    )
  }
  return browser
}

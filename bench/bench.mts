// npm run bench: what a first visit fetches before "Log In" shows, and how long that takes, beside the bare libraries;
// then the speed of a long conversation beside that of a short one, and of a large clinic beside a small one.
import {execFileSync} from 'node:child_process'
import {cpSync, mkdirSync, rmSync, writeFileSync} from 'node:fs'
import {gzipSync} from 'node:zlib'

import {type Browser, chromium} from '@playwright/test'

import {startBackend} from '../local-backend/server.ts'
import {buildWeb, expoSettings} from '../scripts/build-web.mjs'
import {ensureBrowser} from '../scripts/set-up.mjs'
import {benchConversations, median} from './conversation.mts'
import {benchLargeClinic} from './large-clinic.mts'

/**
 * Odd, so that the median is a visit that took place: of nine sorted values the one at index 4.
 */
const runs = 9
const skeletonRoot = 'test-results/skeleton'

const buildSkeleton = () => {
  rmSync(skeletonRoot, {recursive: true, force: true})
  mkdirSync(skeletonRoot, {recursive: true})
  const bundle = ['--platform', 'web', '--dev', 'false', '--minify', 'true']
  execFileSync(
    process.execPath,
    [
      ...['node_modules/expo/bin/cli', 'export:embed', '--entry-file', 'bench/skeleton.tsx'],
      ...[...bundle, '--bundle-output', `${skeletonRoot}/skeleton.js`],
    ],
    {env: {...process.env, ...expoSettings}, stdio: 'pipe'},
  )
  // The script's path starts at the root, because measure serves this folder as the web root.
  // registerRootComponent mounts the app in the element with the id "root".
  writeFileSync(
    `${skeletonRoot}/index.html`,
    '<!doctype html><div id="root"></div><script src="/skeleton.js" defer></script>',
  )
  cpSync('public/favicon.png', `${skeletonRoot}/favicon.png`)
}

interface Visit {
  milliseconds: number
  scripts: number
  everything: number
}

/** A first visit, with an empty cache, until the button's text is there to see. */
const visit = async (browser: Browser, url: string): Promise<Visit> => {
  // The locale fixes the words that the wait below looks for. A service worker could answer
  // requests out of the page's sight, so none may register.
  const context = await browser.newContext({locale: 'en-US', serviceWorkers: 'block'})
  const page = await context.newPage()
  const fetched: Promise<{isScript: boolean; size: number}>[] = []
  page.on('response', response => {
    // body() gives the content after decoding. Compressing it here makes the sizes comparable,
    // whether or not the server compresses what it sends.
    const measure = async () => {
      const isScript = response.request().resourceType() === 'script'
      return {isScript, size: gzipSync(await response.body()).length}
    }
    // Nobody awaits the listener, so the promise itself is kept. A response without a readable
    // body, such as a redirect, counts as nothing instead of failing the whole visit.
    fetched.push(measure().catch(() => ({isScript: false, size: 0})))
  })
  const began = performance.now()
  // Returns as soon as the answer begins, so that the wait below can already look while the
  // scripts are loading.
  await page.goto(url, {waitUntil: 'commit'})
  await page.waitForFunction(() => {
    const label = document.evaluate('//*[text()="Log In"]', document, null, 9).singleNodeValue
    const splash = document.querySelector('[data-testid="splash"]')
    // Half faded away, the splash overlay lets it be seen.
    return label && (!splash || Number(getComputedStyle(splash).opacity) < 0.5)
  })
  // The clock stops before the bodies are awaited. They have to be read before the context closes,
  // or they would count as 0.
  const milliseconds = performance.now() - began
  const sizes = await Promise.all([...fetched])
  await context.close()
  const sum = (list: typeof sizes) => list.reduce((total, {size}) => total + size, 0)
  return {
    milliseconds,
    scripts: sum(sizes.filter(({isScript}) => isScript)),
    everything: sum(sizes),
  }
}

const measure = async (browser: Browser, webRoot: string) => {
  const backend = await startBackend({port: 0, webRoot})
  // Left out of the figures: it takes the one-time costs of a fresh server.
  await visit(browser, backend.url)
  const visits: Visit[] = []
  for (let run = 0; run < runs; run++) visits.push(await visit(browser, backend.url))
  await backend.close()
  // Each figure has its own median, so the three may come from different visits.
  return {
    milliseconds: median(visits.map(({milliseconds}) => milliseconds)),
    scripts: median(visits.map(({scripts}) => scripts)),
    everything: median(visits.map(({everything}) => everything)),
  }
}

const kilobytes = (bytes: number) => `${(bytes / 1024).toFixed(0)} KB`

buildWeb('development')
buildSkeleton()
const browser = await chromium.launch({executablePath: ensureBrowser()})
const app = await measure(browser, 'dist')
const skeleton = await measure(browser, skeletonRoot)

console.log(
  `scripts: ${kilobytes(app.scripts)}, of the bare libraries ${kilobytes(skeleton.scripts)}`,
)
console.log(`everything: ${kilobytes(app.everything)}`)
console.log(
  `until "Log In" shows: ${app.milliseconds.toFixed(0)} ms, of the bare libraries ${skeleton.milliseconds.toFixed(0)} ms`,
)
// Scripts of 450 KB beside 300 KB would give 1.50: half as much again as the libraries alone.
console.log(`first-load-ratio: ${(app.scripts / skeleton.scripts).toFixed(2)}`)
console.log(`first-show-ratio: ${(app.milliseconds / skeleton.milliseconds).toFixed(2)}`)

// Both serve the "dist" folder too, so they have to come after the build.
await benchConversations(browser)
await benchLargeClinic(browser)
await browser.close()

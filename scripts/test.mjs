// npm test: sets up what is missing, then passes every check. `npm test unit lint` runs only these.
import {spawn} from 'node:child_process'
import {existsSync, readFileSync} from 'node:fs'

import {expoSettings} from './build-web.mjs'
import {ensureBrowser, installPackages} from './set-up.mjs'

/** The app for one kind of phone as its store gets it, but readable, as the phone tests run it. */
const phoneApp = platform => ({
  name: platform,
  run: [
    ...['expo/bin/cli', 'export', '--platform', platform],
    ...['--no-bytecode', '--no-minify', '--output-dir', `test-results/${platform}`],
  ],
  settings: {ZUVO_ENV: 'production'},
})

// Each row of steps runs side by side. A step with a report counts its tests, any other counts as one.
const rows = [
  [
    {name: 'types', run: ['typescript/bin/tsc', '--noEmit']},
    {name: 'phone-types', run: ['typescript/bin/tsc', '--noEmit', '-p', 'tsconfig.phone.json']},
    {name: 'lint', run: ['@biomejs/biome/bin/biome', 'check', '.']},
    {name: 'imports', script: 'scripts/check-imports.mjs'},
    {name: 'banners', script: 'scripts/check-banners.mjs'},
    {name: 'unit', run: ['vitest/vitest.mjs', 'run'], report: 'test-results/unit.json'},
  ],
  [{name: 'web', script: 'scripts/build-web.mjs'}],
  [phoneApp('android'), phoneApp('ios')],
  [
    {
      name: 'phone',
      run: ['vitest/vitest.mjs', 'run', '--config', 'phone-tests/vitest.config.mts'],
      report: 'test-results/phone.json',
    },
    {
      name: 'browser',
      run: ['@playwright/test/cli.js', 'test', '--config', 'browser-tests/playwright.config.ts'],
      report: 'test-results/browser.json',
    },
  ],
]

const start = ({run, script, settings}, env) =>
  new Promise(resolve => {
    const args = script ? [script] : [`node_modules/${run[0]}`, ...run.slice(1)]
    const step = spawn(process.execPath, args, {env: {...env, ...settings}})
    let output = ''
    const keep = text => {
      output += text
    }
    step.stdout.on('data', keep)
    step.stderr.on('data', keep)
    step.on('close', code => resolve({hasPassed: code === 0, output}))
  })

/** The browser tests that failed at first: they count as passed, but somebody should mend their haste. */
const namesOfLate = ({specs = [], suites = []}) => [
  ...specs
    .filter(({tests}) => tests.some(({status}) => status === 'flaky'))
    .map(({file, line, title}) => `${file}:${line} ${title}`),
  ...suites.flatMap(namesOfLate),
]

const count = ({report}, hasPassed) => {
  const counted = report && existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {}
  const {stats} = counted
  const passed =
    counted.numPassedTests ?? (stats ? stats.expected + stats.flaky : hasPassed ? 1 : 0)
  const failed = counted.numFailedTests ?? stats?.unexpected ?? 0
  // A run may also fail as a whole, without a failed test.
  return {passed, failed: hasPassed ? failed : Math.max(failed, 1), late: namesOfLate(counted)}
}

const total = {passed: 0, failed: 0, late: []}

const runStep = async (step, env) => {
  const began = Date.now()
  const {hasPassed, output} = await start(step, env)
  const {passed, failed, late} = count(step, hasPassed)
  total.passed += passed
  total.failed += failed
  total.late.push(...late)
  const seconds = Math.round((Date.now() - began) / 1000)
  console.log(`${hasPassed ? 'ok    ' : 'FAILED'} ${step.name} (${seconds} s)`)
  if (!hasPassed) console.log(output)
}

const wanted = process.argv.slice(2)
const names = rows.flat().map(({name}) => name)
const unknown = wanted.filter(name => !names.includes(name))
if (unknown.length > 0) {
  console.error(`There is no step ${unknown.join(', ')}, only ${names.join(', ')}.`)
  process.exit(1)
}

installPackages()
const isWanted = ({name}) => wanted.length === 0 || wanted.includes(name)
const needsBrowser = rows.flat().some(step => step.name === 'browser' && isWanted(step))
const env = {
  ...process.env,
  ...expoSettings,
  ZUVO_ENV: 'development',
  CHROMIUM_PATH: needsBrowser ? ensureBrowser() : '',
}
for (const row of rows) await Promise.all(row.filter(isWanted).map(step => runStep(step, env)))

console.log(`${total.passed} passed, ${total.failed} failed`)
for (const name of total.late) console.log(`passed only at the second try: ${name}`)
process.exit(total.failed > 0 ? 1 : 0)

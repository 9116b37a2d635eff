import {defineConfig, devices} from '@playwright/test'

import {findBrowser} from '../scripts/set-up.mjs'

const port = Number(process.env.TEST_PORT) || 8188

// One backend serves the built app to all tests; each test makes its own people on it.
export default defineConfig({
  testDir: '.',
  outputDir: '../test-results/browser',
  fullyParallel: true,
  workers: 4,
  // A busy machine takes its time.
  timeout: 120_000,
  expect: {timeout: 20_000},
  // A fault fails twice. `npm test` names what passed only then: a test was too hasty.
  retries: 1,
  // Where nobody watches, only the failures are worth a line.
  reporter: [
    [process.stdout.isTTY ? 'line' : 'dot'],
    ['json', {outputFile: '../test-results/browser.json'}],
  ],
  use: {
    baseURL: `http://localhost:${port}`,
    locale: 'en-US',
    screenshot: 'only-on-failure',
    // Traces take a quarter of the time. `--trace on` records them.
    trace: 'off',
    contextOptions: {reducedMotion: 'reduce'},
    launchOptions: {
      executablePath: findBrowser(),
      args: [
        '--disable-gpu',
        '--disable-quic',
        '--no-first-run',
        '--disable-component-update',
        // Calls, with a moving test picture, also on a computer without a network.
        '--use-fake-device-for-media-stream=fps=10',
        '--use-fake-ui-for-media-stream',
        '--allow-loopback-in-peer-connection',
      ],
    },
  },
  projects: [{name: 'browser', use: {...devices['Desktop Chrome']}}],
  webServer: {
    command: 'node --import tsx local-backend/main.ts --controls',
    cwd: '..',
    url: `http://localhost:${port}/time`,
    env: {PORT: String(port)},
    reuseExistingServer: false,
  },
})

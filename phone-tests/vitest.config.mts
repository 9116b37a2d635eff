/*
 * Runs the phone tests under settings of their own. The limit of a minute leaves room for several
 * steps, each of which may wait 15 seconds for the screen.
 */
import path from 'node:path'
import {defineConfig} from 'vitest/config'

export default defineConfig({
  define: {
    __DEV__: 'false',
    'process.env.EXPO_OS': '"web"',
    'process.env.EXPO_PUBLIC_ZUVO_ENV': '"development"',
  },
  resolve: {
    alias: [{find: /^@\//, replacement: `${path.resolve('src')}/`}],
    extensions: ['.web.ts', '.ts', '.js', '.json'],
  },
  test: {
    globals: true,
    globalSetup: ['./vitest.global-setup.ts'],
    include: ['phone-tests/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    reporters: ['default', ['json', {outputFile: 'test-results/phone.json'}]],
  },
})

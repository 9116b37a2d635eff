import path from 'node:path'
import {defineConfig} from 'vitest/config'

// Tests run what the browser runs: the `.web` files, in a real DOM.
export default defineConfig({
  define: {
    __DEV__: 'true',
    'process.env.EXPO_OS': '"web"',
    'process.env.EXPO_PUBLIC_ZUVO_ENV': '"development"',
    'process.env.EXPO_PUBLIC_APP_VERSION': '"1.0.0"',
  },
  resolve: {
    alias: [
      {find: /^react-native$/, replacement: 'react-native-web'},
      {find: /^@\//, replacement: `${path.resolve('src')}/`},
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
    conditions: ['browser', 'module', 'import', 'default'],
  },
  test: {
    globals: true,
    environment: 'jsdom',
    environmentOptions: {jsdom: {url: 'http://localhost:8080/'}},
    globalSetup: ['./vitest.global-setup.ts'],
    setupFiles: ['./vitest.setup.ts'],
    include: ['src/**/*.test.{ts,tsx}', 'local-backend/**/*.test.ts'],
    pool: 'threads',
    // Files share a worker, which is five times faster: so pass dependencies in instead of vi.mock().
    isolate: false,
    restoreMocks: true,
    // A busy machine takes its time.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    reporters: ['default', ['json', {outputFile: 'test-results/unit.json'}]],
    server: {deps: {inline: [/react-native/, /@react-navigation/, /expo/, /lucide/]}},
  },
})

import {defineConfig} from 'vite'

import tests from '../vitest.config.mts'

// Shows the building blocks of all screens in the browser, each in its states: `npm run kit`.
export default defineConfig({
  root: 'kit',
  publicDir: '../public',
  define: {
    ...tests.define,
    'process.env.NODE_ENV': '"development"',
    'process.env': '{}',
    global: 'globalThis',
  },
  resolve: tests.resolve,
  // Libraries, too, have `.web` files.
  optimizeDeps: {rolldownOptions: {resolve: {extensions: tests.resolve?.extensions}}},
  server: {port: 8090},
})

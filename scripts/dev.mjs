// npm run dev: the app with live reload, beside its local backend.
import {spawn} from 'node:child_process'

import {installPackages} from './set-up.mjs'

installPackages()
const port = process.env.PORT || '8080'
const appPort = '8081'
const settings = {
  ...process.env,
  PORT: port,
  ZUVO_ENV: 'development',
  APP_ADDRESS: `http://localhost:${appPort}`,
  EXPO_PUBLIC_LOCAL_BACKEND: `http://localhost:${port}`,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  // It would lead to Expo Go, which lacks the app's own parts, and push the keys out of a low window.
  EXPO_NO_QR_CODE: '1',
}
const run = args => spawn(process.execPath, args, {stdio: 'inherit', env: settings})

const parts = [
  run(['--import', 'tsx', 'local-backend/main.ts', ...process.argv.slice(2)]),
  run(['node_modules/expo/bin/cli', 'start', '--port', appPort]),
]
const stop = () => {
  for (const part of parts) part.kill()
  process.exit()
}
for (const part of parts) part.on('exit', stop)
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop)

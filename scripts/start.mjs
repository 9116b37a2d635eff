// npm start: sets up what is missing, then runs the app with its local backend.
import {spawn} from 'node:child_process'

import {buildWeb} from './build-web.mjs'
import {installPackages} from './set-up.mjs'

installPackages()
buildWeb('development')
const backend = spawn(
  process.execPath,
  ['--import', 'tsx', 'local-backend/main.ts', ...process.argv.slice(2)],
  {stdio: 'inherit'},
)
backend.on('exit', code => process.exit(code ?? 0))
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill(signal))

// A message that no banner names would be raised without a word on any screen.
import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'

const code = readdirSync('src', {recursive: true})
  .filter(name => /\.tsx?$/.test(name) && !/\.test\./.test(name))
  .map(name => readFileSync(join('src', name), 'utf8'))
  .join('\n')

const namesIn = pattern => [...code.matchAll(pattern)].map(([, name]) => name)
const shown = namesIn(/(?:messageKey:|Banner\()\s*(?:\w+\.)?(SYSTEM_MESSAGE_\w+)/g)
const keys = namesIn(/^export const (SYSTEM_MESSAGE_\w+) =\s*'/gm)
const without = keys.filter(key => !shown.includes(key))

for (const key of without) console.log(`No banner shows ${key}`)
process.exit(without.length > 0 ? 1 : 0)

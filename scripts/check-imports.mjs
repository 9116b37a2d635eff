// Imports point down: a folder of `src` uses its own files and those of the folders below it in this list.
import {readdirSync, readFileSync} from 'node:fs'
import {dirname, join, relative, sep} from 'node:path'

const features = [
  'login',
  'messaging',
  'meetings',
  'contacts',
  'care',
  'library',
  'home',
  'settings',
]
const order = [
  'app',
  features,
  'components',
  'backend',
  'navigation',
  'state',
  'api-clients',
  'core',
]

// The share menu opens sheets of other features, and some steps of the login stand elsewhere, too.
const meant = {messaging: ['care', 'library'], meetings: ['login'], settings: ['login']}

const rowOf = folder => order.findIndex(row => [row].flat().includes(folder))
const mayUse = (user, used) =>
  user === used || rowOf(user) < rowOf(used) || meant[user]?.includes(used)

const folderOf = file => relative('src', file).split(sep)[0]
const specifier = /(?:\bfrom|\bimport|\brequire|\bmock)\s*\(?\s*'([^']+)'/g

const findWrong = file =>
  [...readFileSync(file, 'utf8').matchAll(specifier)]
    .map(([, name]) => name)
    .filter(name => /^(@\/|\.)/.test(name))
    .filter(name => {
      const used = folderOf(
        name.startsWith('@/') ? join('src', name.slice(2)) : join(dirname(file), name),
      )
      return rowOf(used) >= 0 && !mayUse(folderOf(file), used)
    })
    .map(name => `${file} must not import ${name}`)

const wrong = readdirSync('src', {recursive: true})
  .map(name => join('src', name))
  .filter(file => /\.[jt]sx?$/.test(file) && rowOf(folderOf(file)) >= 0)
  .flatMap(findWrong)

for (const line of wrong) console.log(line)
process.exit(wrong.length > 0 ? 1 : 0)

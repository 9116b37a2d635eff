import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import vm from 'node:vm'

export type PhoneSystem = 'android' | 'ios'

/** The app as the step of `npm test` with this name has exported it. */
export const appFile = (os: PhoneSystem) => {
  const folder = join('test-results', os, '_expo/static/js', os)
  const [file = ''] = readdirSync(folder)
  return join(folder, file)
}

const apps = new Map<PhoneSystem, vm.Script>()

export const readApp = (os: PhoneSystem) => {
  const app =
    apps.get(os) ?? new vm.Script(readFileSync(appFile(os), 'utf8'), {filename: `${os}.js`})
  apps.set(os, app)
  return app
}

const importModule = require('expo/internal/async-require-module')

const sharedCode = globalThis.document?.querySelector('meta[name=shared-code]')?.content

const run = path =>
  new Promise((resolve, reject) => {
    const script = document.createElement('script')
    const fail = () => reject(new Error(`${path} can't be loaded`))
    // What isn't code counts as loaded, but has failed before.
    const onError = ({filename}) => filename === script.src && fail()
    const end = settle => () => {
      window.removeEventListener('error', onError)
      settle()
    }
    window.addEventListener('error', onError)
    script.onload = end(resolve)
    script.onerror = end(fail)
    script.src = path
    document.head.append(script)
  })

const files = new Map()

/** The bundler's own would keep what a Wi-Fi's login page has answered in place of the code. */
const load = path => {
  if (!files.has(path)) {
    const file = run(path)
    files.set(path, file)
    file.catch(() => files.delete(path))
  }
  return files.get(path)
}

/**
 * What `import()` becomes in the browser build. Code that several later screens share lies in one file, which the
 * bundler would load at the start already, where nothing needs it. The build takes it out of the page
 * (scripts/build-web.mjs), and here it comes with the first of these screens.
 */
const importLater = async (id, paths, name) => {
  const path = paths?.[id]
  await Promise.all([load(sharedCode), path && load(path)])
  return importModule(id, paths, name)
}

module.exports = sharedCode ? importLater : importModule

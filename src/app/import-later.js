const importModule = require('expo/internal/async-require-module')

const sharedCode = globalThis.document?.querySelector('meta[name=shared-code]')?.content
const load = path => path && globalThis.__loadBundleAsync(path)

/**
 * What `import()` becomes in the browser build. Code that several later screens share lies in one file, which the
 * bundler would load at the start already, where nothing needs it. The build takes it out of the page
 * (scripts/build-web.mjs), and here it comes with the first of these screens.
 */
const importLater = async (id, paths, name) => {
  await Promise.all([load(sharedCode), load(paths?.[id])])
  return importModule(id, paths, name)
}

module.exports = sharedCode ? importLater : importModule

type LoadBundle = (path: string) => Promise<void>

/**
 * What several later screens share lies in one file. The bundler would load it at the start already, where nothing
 * needs it; so the build takes it out of the page, and here it comes with the first of these screens.
 */
export const loadSharedCodeLater = () => {
  const bundler = globalThis as {__loadBundleAsync?: LoadBundle}
  const load = bundler.__loadBundleAsync
  const sharedCode = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content
  if (!load || !sharedCode) return
  bundler.__loadBundleAsync = async path => {
    await Promise.all([load(sharedCode), load(path)])
  }
}

// Asks for the texts while the app itself is still on its way; it finds them in the browser then.
{
  const {address, languages} = document.currentScript.dataset
  const [own] = navigator.language.split('-')
  for (const language of new Set([languages.split(' ').includes(own) ? own : 'en', 'en'])) {
    // A later visit has them stored.
    if (localStorage.getItem(`zuvo-texts-${language}`)) continue
    const link = document.createElement('link')
    Object.assign(link, {rel: 'preload', as: 'fetch', crossOrigin: 'anonymous'})
    link.href = address.replace('{lng}', language)
    document.head.append(link)
  }
}

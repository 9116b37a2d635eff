import {isFocusFree} from '@/navigation/is-focus-free'

/** The open layers, the topmost last. */
const layers: Element[] = []
/** Where the focus was last in the page and in each layer, which are the parts of the body. */
const lastFocused = new WeakMap<Element, HTMLElement>()

/** Called before a layer is there: a field in it may take the focus at once. */
export const rememberFocus = () => {
  const element = document.activeElement as HTMLElement | null
  const part = element?.closest('body > *')
  if (part) lastFocused.set(part, element as HTMLElement)
}

/** The topmost layer can be used, or the page when none is open. */
const letTopmostBeUsed = () => {
  const top = layers.at(-1)
  const parts = [...document.body.children]
  const usable = parts.filter(part => (top ? part === top : !part.matches('[aria-modal]')))
  for (const part of parts) part.toggleAttribute('inert', !usable.includes(part))
  return usable
}

/** Returns what gives the focus back to whatever had it, at once: people type on while the layer still leaves. */
export const keepFocusIn = (layer: HTMLElement) => {
  layers.push(layer)
  letTopmostBeUsed()
  // A field may have taken it.
  if (!layer.contains(document.activeElement)) layer.focus({preventScroll: true})

  return () => {
    layers.splice(layers.indexOf(layer), 1)
    const usable = letTopmostBeUsed()
    if (!isFocusFree()) return
    const last = usable.find(part => lastFocused.has(part))
    if (last) lastFocused.get(last)?.focus({preventScroll: true})
  }
}

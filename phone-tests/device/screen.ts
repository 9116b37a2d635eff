/*
 * Keeps the tree of views that React draws and lets tests touch it. React builds views through
 * `surface` and hands over each finished tree, upon which new views get their layout, focus and
 * window events. Tests look for what can be reached and then press, focus or type, and the
 * resulting events go to the handler React has registered, which must have happened before
 * anything is fired. Views are replaced by clones with each change, so whatever has to last is
 * kept under their `handle`.
 */
import type {Foreign} from './engine'

export interface View {
  name: string
  props: Foreign
  children: View[]
  tag: number
  /** Where its events go. It stays the same while the view is drawn anew. */
  handle: object
}

/**
 * Covers the style, the iOS property and the Android one. Whatever lies inside a hidden view is
 * hidden with it.
 */
const isHidden = ({props}: View) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants'

/**
 * Pieces are joined without spaces, so `Go `, `out` and `.` are read as `Go out.`, whatever styles
 * divide them.
 */
export const textOf = ({name, props, children}: View): string =>
  name === 'RCTRawText' ? props.text : children.map(textOf).join('')

/** Sheets and dialogs lie in windows of their own. */
export const isWindow = ({name}: View) => name.endsWith('ModalHostView')

/**
 * Left, top, width and height, the same for each view that asks for its place.
 */
const place = [0, 100, 393, 60]

/** Views have no real sizes here, but lists draw nothing before they have got one. */
const layoutOf = ({name}: View) => ({
  x: 0,
  y: 0,
  width: 393,
  height: name.includes('ScrollView') ? 600 : 60,
})

/** What React Native draws on, and what the keyboard and the fingers reach. */
export const createScreen = () => {
  let drawn: View[] = []
  let emit: (handle: object, event: string, data: object) => void
  const placed = new WeakSet<object>()
  const windows = new WeakMap<object, boolean>()
  // What a field holds by now, which may be ahead of the `text` the app has last drawn.
  const contents = new WeakMap<object, string>()
  let keystrokes = 0
  let focused: View | undefined

  const fire = (view: View, event: string, data = {}) =>
    emit(view.handle, event, {target: view.tag, ...data})

  const leave = (view: View) => {
    // The field may have been cloned since, so handles are compared. A blur for a field without
    // focus is dropped.
    if (focused?.handle !== view.handle) return
    focused = undefined
    fire(view, 'topBlur')
  }
  const focus = (view: View) => {
    if (focused?.handle === view.handle) return
    // The old field hears of its blur before the new one of its focus, so two are never focused at
    // once.
    if (focused) leave(focused)
    focused = view
    fire(view, 'topFocus')
  }

  // Walks the whole tree after each drawing, but layout and autofocus come once per handle. All
  // events wait for a timer, so that React has finished its drawing before it gets them.
  const whenPlaced = (view: View) => {
    if (!placed.has(view.handle)) {
      placed.add(view.handle)
      if (view.props.onLayout) setTimeout(fire, 0, view, 'topLayout', {layout: layoutOf(view)})
      if (view.props.autoFocus) setTimeout(focus, 0, view)
    }
    // Tells of changes only. A window seen for the first time has no earlier value, so one that
    // starts visible gets `topShow`.
    if (isWindow(view) && view.props.visible !== windows.get(view.handle)) {
      windows.set(view.handle, view.props.visible)
      setTimeout(fire, 0, view, view.props.visible ? 'topShow' : 'topDismiss')
    }
    view.children.forEach(whenPlaced)
  }

  /** React Native's own names. */
  const surface = {
    createNode: (tag: number, name: string, _: number, props: object, handle: object): View => ({
      tag,
      name,
      props: {...props},
      children: [],
      handle,
    }),
    cloneNode: (view: View) => ({...view}),
    // Starts with a list of its own, so that appending to the clone leaves the drawn view as it
    // was.
    cloneNodeWithNewChildren: (view: View) => ({...view, children: []}),
    // The new props are laid over the old ones, so those not mentioned keep their values.
    cloneNodeWithNewProps: (view: View, props: object) => ({
      ...view,
      props: {...view.props, ...props},
    }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) => ({
      ...view,
      children: [],
      props: {...view.props, ...props},
    }),
    createChildSet: () => [],
    appendChild: (parent: View, child: View) => {
      parent.children.push(child)
      return parent
    },
    appendChildToSet: (children: View[], child: View) => children.push(child),
    completeRoot: (_: number, children: View[]) => {
      drawn = children
      children.forEach(whenPlaced)
    },
    registerEventHandler: (handler: typeof emit) => {
      emit = handler
    },
    dispatchCommand: (view: View, command: string, args: unknown[]) => {
      if (command === 'focus') setTimeout(focus, 0, view)
      if (command === 'blur') setTimeout(leave, 0, view)
      // The app sets a field's text itself, for instance to empty it. Without this the next key
      // would be added to the old text.
      if (command === 'setTextAndSelection') contents.set(view.handle, String(args[1] ?? ''))
    },
    // The first 0 after `tell` is the delay. The rest are x, y, width and height, then the
    // position on the page, which agrees with `place`.
    measure: (_: View, tell: (...place: number[]) => void) =>
      setTimeout(tell, 0, 0, 0, 393, 60, 0, 100),
    measureInWindow: (_: View, tell: (...place: number[]) => void) => setTimeout(tell, 0, ...place),
    getBoundingClientRect: () => place,
    findShadowNodeByTag_DEPRECATED() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    setIsJSResponder() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32,
  }

  /** All that can be reached, from the back to the front, each with those around it. */
  const views = () => {
    let found: {view: View; around: View[]}[] = []
    // An open window discards all that was found before it, so only the window and what comes
    // after it remain.
    const walk = (view: View, around: View[]) => {
      if (isHidden(view)) return
      // Nobody reaches through the newest window.
      if (isWindow(view)) found = []
      found.push({view, around})
      // The nearest view comes first in `around`, so a search outward can go from its start.
      for (const child of view.children) walk(child, [view, ...around])
    }
    for (const view of drawn) walk(view, [])
    return found
  }

  /** Presses a key of the keyboard. */
  const strike = (key: string) => {
    if (!focused) throw new Error(`No field takes "${key}"`)
    // Typed text comes before the drawn one: if `ab` is drawn, `c` makes `abc`, and the next key
    // adds to that even if the app has not drawn it yet.
    const text = (contents.get(focused.handle) ?? focused.props.text ?? '') + key
    contents.set(focused.handle, text)
    fire(focused, 'topKeyPress', {key})
    // The count rises with each key across all fields, so the app can tell a newer change from an
    // older one.
    fire(focused, 'topChange', {text, eventCount: ++keystrokes})
  }

  return {surface, views, fire, focus, strike}
}

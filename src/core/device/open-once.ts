const LONGEST_DOUBLE_PRESS = 500

let last = {link: '', at: 0}

/** Whoever double-clicks wants one window. */
export const openOnce = (link: string, open: () => void) => {
  const isSecondHalf = link === last.link && performance.now() - last.at < LONGEST_DOUBLE_PRESS
  last = {link, at: performance.now()}
  if (!isSecondHalf) open()
}
